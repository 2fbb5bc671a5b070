/*
 * Makes a round portrait button that is filled in two ways. SetHero shows a squad's hero, grey and
 * locked if the squad is not active, while InitButton ties a hero, an index and a click action to
 * the button. AnimateMovement slides the portrait towards a target, puts it back at the position
 * stored by OnCreate and shows the next hero.
 */
namespace Hexhold.Items;

/// <summary>A hero's portrait in the hero screen's row.</summary>
public sealed class UIHeroSelectionButton : Component
{
    /// <summary>
    /// The glide ends once the portrait is nearer than this, so it never has to land exactly on the
    /// target.
    /// </summary>
    private const float ArrivalDistance = 50;
    /// <summary>
    /// Distance per second, as it is multiplied by the frame time: a target 425 away is near enough
    /// after 375, about half a second.
    /// </summary>
    private const float Speed = 750;

    private Image _icon = null!;
    private SceneObject? _lockedIcon;
    private Button _button = null!;
    private SceneObject _blockedGO = null!;
    private Vector3 originPos;
    /// <summary>
    /// -1 means that no index is set, both before InitButton and after ResetIndex.
    /// </summary>
    private int _heroIndex = -1;
    private Hero? _hero;
    private Squad? _squad;
    private Animator? _animator;

    /// <summary>Without a click action it is the main portrait, that of the hero shown.</summary>
    public static UIHeroSelectionButton AddTo(
        RectObject parent,
        string name,
        float size,
        Action<UIHeroSelectionButton>? onClick
    )
    {
        var button = parent.AddPictureButton(name, "ui/round_navy", null, size, size);
        var icon = button.Face.AddIcon("Portrait", null, size * 0.84f).At(0, size * 0.015f);
        button.Face.AddImage("Rim", "ui/round_rim").Stretch();
        var view = button.Object.Add(
            new UIHeroSelectionButton
            {
                _button = button,
                _icon = icon,
                _lockedIcon = button.Face.AddIcon("Vacant", "icons/question", size * 0.5f).Object,
                _blockedGO = button
                    .Face.AddIcon("Lock", "icons/lock", size * 0.4f)
                    .At(size * 0.32f, -size * 0.32f)
                    .Object,
            }
        );
        button.Enabled = onClick is not null;
        button.Clicked += () => onClick?.Invoke(view);
        return view;
    }

    public void SetHero(Squad? squad)
    {
        _lockedIcon?.SetActive(squad is null);
        // Null keeps the former squad, so its portrait stays while the question mark shows.
        _squad = squad ?? _squad;
        Show(_squad?.hero);
    }

    public void CLickLeft() => HeroEvents.InventorySelectHeroLeft.Send(_animator);

    public void CLickRight() => HeroEvents.InventorySelectHeroRight.Send(_animator);

    public void InitButton(Hero hero, Action action, int index, bool isChangeSprite)
    {
        _lockedIcon?.SetActive(false);
        (_hero, _heroIndex) = (hero, index);
        // When false, the picture is left alone and only the hero, index and action change.
        if (isChangeSprite)
            _icon.Sprite = _hero.heroBase.info.avatar;
        _button.Rebind(action);
    }

    public Vector3 GetOriginPosition() => originPos;

    public int GetIndex() => _heroIndex;

    public void ResetIndex() => _heroIndex = -1;

    /// <summary>Glides towards a place, then reappears at its own with another hero.</summary>
    public IEnumerator AnimateMovement(Vector3 targetPosition, Hero hero)
    {
        while (Vector3.Distance(Object.LocalPosition, targetPosition) >= ArrivalDistance)
        {
            Object.LocalPosition = Object.LocalPosition.MoveTowards(targetPosition, Time.Delta * Speed);
            yield return null;
        }
        Object.LocalPosition = originPos;
        Show(hero);
    }

    protected override void OnCreate() => (_animator, originPos) = (GetInParent<Animator>(), Object.LocalPosition);

    private void Show(Hero? hero)
    {
        // Ownership is read from _squad, which SetHero therefore stores before calling here. With
        // no squad the hero counts as owned, and neither grey nor lock appears.
        var isOwned = _squad?.data.isActive ?? true;
        _icon.Sprite = hero?.heroBase.info.avatar ?? _icon.Sprite;
        _icon.Material = isOwned ? null : Material.Grey;
        _blockedGO.SetActive(!isOwned);
    }
}
