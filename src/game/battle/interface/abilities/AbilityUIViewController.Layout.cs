/*
 * Assembles a slot of the ability bar: name, socket, movable button, count badge and, last, the
 * controller that ties them together. Sizes and anchors matter to the drag as well as to the
 * looks, because AbilityButtonView measures its border in the slot's space. The type parameter
 * lets a derived controller use the same layout.
 */
namespace Hexhold.BattleInterface;

public partial class AbilityUIViewController
{
    public const float SlotWidth = 156f;
    private const float SlotHeight = 172f;
    private const float ButtonSize = 124f;

    /// <summary>
    /// The slot's pivot and its button's anchor lie on its top edge, so only a drag out of it crosses the border.
    /// </summary>
    internal static T AddSlot<T>(RectObject bar, AbilityType type, ReactiveInput input)
        where T : AbilityUIViewController, new()
    {
        var slot = bar.AddRect(type.ToString())
            .Sized(SlotWidth, SlotHeight)
            .Pivoted(0.5f, 1f)
            .WithHint("Battle.Hint." + type);
        slot.AddText("Name", "Battle.Ability." + type, TextStyle.LightSmall, SlotWidth - 6f)
            .Anchor(Align.Bottom)
            .At(0f, 6f);
        // Half the button plus a margin of 6, so the centre rests 68 below the slot's top edge.
        // The border is 17.2 above that edge, so the button must rise 85.2 before a drop counts.
        var socket = new Vector2(0f, -ButtonSize / 2f - 6f);
        slot.AddIcon("Socket", "ui/round_navy", ButtonSize)
            .Anchor(Align.Top)
            .Pivoted(0.5f, 0.5f)
            .At(socket.X, socket.Y);

        var button = slot.AddRect("Button")
            .Sized(ButtonSize, ButtonSize)
            .Anchor(Align.Top)
            .Pivoted(0.5f, 0.5f)
            .At(socket.X, socket.Y);
        // Has no sprite until the controller's Init sets one, while the grey twin below is loaded
        // from the slot's type, since InitOff gets no icon.
        var icon = button.AddIcon("Icon", null, ButtonSize - 14f);
        var unavailable = button
            .AddIcon("Unavailable", "icons/ability_" + type.ToString().ToLowerInvariant(), ButtonSize - 14f)
            .Hidden();
        unavailable.Material = new Material(Shading.Grey);
        var shadow = AbilityProgressShadow.AddTo(button, ButtonSize - 14f);
        button.AddIcon("Rim", "ui/round_rim", ButtonSize);
        // Must be on the button before AbilityButtonView, which requires it and sets its
        // minYPosition. The names go by position: the scale is 1 at the border and 0.5 at height
        // 120.
        button.Add(
            new RectScaleIntepolatorByYPosition
            {
                maxYPosition = 120f,
                minScale = Vector3.One,
                maxScale = new Vector3(0.5f),
                scaleDecorator = button.Add<ScaleDecorator>(),
            }
        );

        var secondsLeft = CountdownLabel.AddTo(button, ButtonSize);
        // Hangs on the slot, not on the button, so it stays in place during a drag. ShowCountBadge
        // reaches it as the parent of the count text.
        var badge = slot.AddPanel("Charges", "ui/pill_dark", 52f, 36f).Anchor(Align.Top).At(44f, -ButtonSize + 26f);
        return slot.Add(
            new T
            {
                _slotType = type,
                _secondsLeft = secondsLeft,
                reactiveInput = input,
                abilityButtonView = button.Add(
                    new AbilityButtonView
                    {
                        iconImage = icon,
                        deactivatedIcon = unavailable,
                        fxPivot = button.AddChild("Fx"),
                    }
                ),
                cooldownShadow = shadow,
                abilitiesCountText = badge.AddValue("Count", "0", TextStyle.Light with { Size = 25f }, 44f),
            }
        );
    }
}
