/*
 * Fills one pool of cards with either avatars or frames. Init stores both lists, builds the pool
 * and then sends OnAvatarTabSelect, the same event that a click on a tab sends. AvatarTabSelect
 * answers it by filling the cards from the list of that tab, so the first showing and later
 * changes take one path.
 */
namespace Hexhold.Backend;

/// <summary>The cards of the avatar chooser, which show avatars or frames as the tab says.</summary>
public sealed class AvatarInfoPanel : Component
{
    private SceneObject _itemsTransform = null!;
    private List<ItemBase> _avatars = [];
    private List<ItemBase> _frames = [];
    private List<AvatarInfoItem> _itemsPool = [];
    private AwardEventSettings _settings = new();

    public static AvatarInfoPanel AddTo(RectObject parent, float width, float height)
    {
        var root = parent.AddRect("Panel").Sized(width, height);
        var tabs = root.AddRect("Tabs").Sized(width, 60).Anchor(Align.Top);
        // The enum's value sets the place: Avatar stands at 20 and Frame at 20 + 246 = 266.
        foreach (var tab in Enum.GetValues<AvatarInfoTab>())
            AvatarInfoTabSelect.AddTo(tabs, tab).Anchor(Align.Left).At(20 + (int)tab * 246, 0);
        var cards = root.AddPanel("Inset", "ui/inset", width, height - 56)
            .Anchor(Align.Bottom)
            .AddScrollGrid("Cards", width - 20, height - 76, new Vector2(AvatarInfoItem.Size));
        return root.Add(new AvatarInfoPanel { _itemsTransform = cards.Content });
    }

    public void Init(List<ItemBase> avatars, List<ItemBase> frames, AwardEventSettings settings)
    {
        (_avatars, _frames, _settings) = (avatars, frames, settings);
        // The pool must exist before the tab is sent, since AvatarTabSelect fills only the cards
        // it finds there.
        InitPool();
        ProfileEvents.OnAvatarTabSelect.Send(AvatarInfoTab.Avatar);
    }

    /// <summary>
    /// Sized for the longer list, so a change of tab needs no new cards: 12 avatars and 8 frames
    /// make 12 cards. They stay hidden until AvatarTabSelect fills them.
    /// </summary>
    public void InitPool() =>
        _itemsPool = AvatarInfoItem.Template.Refill(
            _itemsTransform,
            Enumerable.Range(0, Math.Max(_avatars.Count, _frames.Count)),
            (card, _) => card.Hidden()
        );

    public void AvatarTabSelect(AvatarInfoTab tab)
    {
        var items = tab == AvatarInfoTab.Avatar ? _avatars : _frames;
        foreach (var (i, card) in _itemsPool.Index())
        {
            // Cards beyond the end of the list are hidden and keep their old item. With 12 cards
            // and 8 frames, the last four go.
            card.Object.SetActive(i < items.Count);
            if (i < items.Count)
                card.Init(items[i], tab, _settings);
        }
    }

    /// <summary>Whether some feat wins that item.</summary>
    public bool CheckItemIdInSettings(int id) =>
        _settings.awardEvents.Exists(node => node.award.Exists(item => item.baseID == id));

    protected override void OnCreate() => ProfileEvents.OnAvatarTabSelect.Subscribe(AvatarTabSelect);
}
