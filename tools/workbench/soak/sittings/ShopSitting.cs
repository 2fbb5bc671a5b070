/*
 * Buys one offer after another, then sets a name and an avatar. FindPurse comes first to give the
 * purchases money and crystals to draw on. Purchase builds a deed whose act runs from opening the
 * shop until the acquired goods are shown, and whose aftermath closes that view and the shop, so
 * that the next purchase can open it afresh.
 */
using static Hexhold.Journeys.ShopSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>An offer of each kind and way of paying, and the player's name and face.</summary>
internal sealed class ShopSitting : Sitting
{
    public override IReadOnlyList<Deed> Deeds { get; } =
    [
        NewGame,
        new("find a purse", FindPurse),
        Purchase("buy charges", Sellswords),
        Purchase("buy a wagon of goods", SettlersWagon),
        Purchase("buy gear", MastersPiece),
        Purchase("buy coins", ChestOfCoins),
        Purchase("take the daily gift", DailyGift),
        Purchase("watch a video for crystals", PuppetShow, "Watch"),
        Purchase("buy a special offer", SquiresKit),
        new("take a name", () => CoreManager.Instance.ServerManager.ProfileController.SetCustomUsername("Aldric")),
        new("change the avatar", ChangeAvatar),
    ];

    private static void FindPurse()
    {
        GameManager.User.money += 10_000;
        GameManager.User.crystals += 1_000;
    }

    private static Deed Purchase(string name, int offer, string button = "Buy") =>
        new(
            name,
            () =>
            {
                OpenShop();
                Choose(offer);
                // The button depends on how the offer is paid: "Confirm/Buy" by default,
                // "Confirm/Watch" for the video.
                Click($"Confirm/{button}");
                Find("Acquired");
            },
            () =>
            {
                Click("Acquired/Continue");
                Journeys.MapSteps.Dismiss(WaitFor<PopupShopNew>());
            }
        );

    /// <summary>
    /// Takes the second avatar, so the list must hold at least two.
    /// </summary>
    private static void ChangeAvatar() =>
        ProfileEvents.OnAvatarChange.Send(DataManager.GetItemList(ItemGroup.Avatars)[1]);
}
