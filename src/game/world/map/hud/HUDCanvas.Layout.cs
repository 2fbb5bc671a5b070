/*
 * Builds the HUD's object tree in code and wires its buttons to the handlers of this class. Build
 * makes a root with a UI camera and two canvases: one for the controls, one for the curtain and
 * shield used while switching views. Controls that belong to a single view go into _listWorldUI or
 * _listTownUI, which EnableMapUI and EnableTownUI switch on and off later. The animators made here
 * wait for the bools "select_hex" and "fade", which other methods of the class set.
 */
namespace Hexhold.WorldMap;

public sealed partial class HUDCanvas
{
    private const int CameraDepth = 10;
    private const float SlideSeconds = 0.25f;

    /// <summary>The HUD with its camera. <paramref name="mapView"/> is switched off while the town covers it.</summary>
    public static SceneObject Build(SceneObject mapView)
    {
        var root = new SceneObject("HUD Root");
        var camera = root.Holding(Camera.BuildForUi("HUD Camera", CameraDepth));
        var screen = root.Holding(Canvas.Build("HUD", camera)).Rect;
        screen.Tag = Tutor.CanvasRootTag;
        screen.Add(new TutorMarkedObject { UniqueName = TutorScript.HudMarker });
        var hud = screen.Add<HUDCanvas>();
        hud._canvasGroup = screen.Add<AlphaGroup>();
        hud._listWorldUI.Add(mapView);
        screen.Add<DropManager>();
        screen.Add<UIHeroManager>();

        // Both plates are built up front; InitUserPanel shows one and hides the other, so buying
        // VIP status needs no rebuilding.
        hud._panelUserNormal = PlayerPanel.AddTo(screen, isVip: false);
        hud._panelUserVip = PlayerPanel.AddTo(screen, isVip: true);
        screen.Add(new AvatarUnlockManager { _notificationParent = screen });
        var counters = screen.AddRow("Counters", 40, 60).Anchor(Align.Top).At(72, -26);
        AddCounters(counters);
        screen.AddRoundButton("Options", "icons/gear", hud.ShowOptions, 92).Anchor(Align.TopRight).At(-22, -20);
        // The pointer's root goes into the list, not its marker: HomePointer switches the marker
        // itself in LateUpdate, and would undo a change made there.
        hud._listWorldUI.Add(HomePointer.AddTo(screen));
        hud.AddLeftColumn(screen);
        hud.AddRightColumn(screen);
        var cover = screen.Add<HudCover>();
        // The two columns are fields filled by AddLeftColumn and AddRightColumn, so this must come
        // after both. The bottom buttons are included later, by AddBottomBar.
        cover.Include(counters, hud._leftColumn, hud._rightColumn);
        hud.AddBottomBar(screen, cover);
        hud.AddCurtain(root, camera);
        return root;
    }

    private static void AddCounters(RectObject row)
    {
        // Gives the new viewer its label before adding it to the counter's object, so it has a
        // text to write to from the start. The counter must have been built with a label.
        T Add<T>(string name, string icon, string hint, float width = 216)
            where T : UIViewer, new()
        {
            var counter = row.AddCounter(name, icon, width, 60);
            counter.Rect.WithHint(hint);
            return counter.Object.Add(new T { valueText = counter.label! });
        }

        // Narrows the text to make room for the button: a counter 232 wide leaves 232 - 112 = 120
        // for its number, one 216 wide leaves 104.
        static void AddPlus(UIViewer counter, Action onClick)
        {
            counter.valueText.Sized(counter.Rect.SizeDelta.X - 112, 44).At(2, 2);
            counter.Rect.AddPictureButton("Plus", "ui/plus", onClick, 44, 46).Anchor(Align.Right).At(-10, 1);
        }

        var money = Add<UIViewerMoney>("Money", "icons/coin", "Map.Hint.Money", 232);
        var crystals = Add<UIViewerCrystals>("Crystals", "icons/crystal", "Map.Hint.Crystals");
        AddPlus(money, money.ShowShop);
        AddPlus(crystals, crystals.ShowShop);
        Add<UIViewerUnits>("Recruits", "icons/army", "Map.Hint.Recruits", 256);

        // Built without the local Add, because this viewer keeps its label in _valueText and also
        // needs a reference to its buy button.
        var pill = row.AddCounter("Builders", "icons/hammer", 216, 60);
        pill.Rect.WithHint("Map.Hint.Builders");
        var builders = pill.Object.Add(new UIViewerBuilders { _valueText = pill.label!.Sized(96, 44).At(2, 2) });
        // The button's click handler belongs to the viewer, so the viewer is created first and
        // receives the button afterwards.
        builders._buttonBuy = pill
            .Rect.AddPictureButton("Hire", "ui/plus", builders.ShowShop, 44, 46)
            .Anchor(Align.Right)
            .At(-12, 1)
            .Object;
    }

    /// <summary>
    /// Drives the Forge button's alert mark. A forge hex without a buildMap fails the pattern and
    /// counts as having nothing in store.
    /// </summary>
    private static bool HasForgedItem() =>
        WorldStatic
            .GetHexes(MapLayers.Town)
            .Exists(static hex => hex is { buildType: BuildType.Forge, buildMap.store.Count: > 0 });

    // A forge at level 0 is an anvil for sale, not a building that conquest opens.
    private static bool HasTownBuildingToUnlock() =>
        WorldStatic
            .GetHexes(MapLayers.Town)
            .Exists(static hex =>
                hex is { buildType: not BuildType.Forge, buildMap: { level: 0 } locked }
                && locked.buildData.buildBase.GetParamValue(ParamType.Unlock) <= WorldStatic.LiberatedHexsCount
            );

    private void AddBottomBar(RectObject screen, HudCover cover)
    {
        var bar = screen.AddRect("Bottom").Sized(Screen.Width, 0).Anchor(Align.Bottom);
        UIHeroButtonController.AddTo(bar, 150).Anchor(Align.BottomLeft).At(30, 34);

        var buttons = bar.AddRow("Buttons", 26, 156).Anchor(Align.BottomRight).At(-30, 42);
        // The buttons differ in size, 110 against 156, so they are lined up along their lower
        // edge.
        buttons.Require<RowLayout>().Alignment = Align.Bottom;
        cover.Include(buttons);
        // Returns the button's object so that the caller can put it into a view's list. A button
        // left out of both lists, such as Economy or Forge, stays on in the map and in the town.
        SceneObject Add(
            string name,
            string icon,
            Action onClick,
            string key,
            Func<bool>? hasNews = null,
            float size = 110,
            UIColor color = UIColor.Blue
        )
        {
            var button = buttons.AddRoundButton(name, icon, onClick, size, color, key);
            button.Label.Styled(TextStyle.Light with { Size = 24 }).Sized(size + 24, 34);
            if (hasNews != null)
                AlertMark.AddTo(button.Face, hasNews);
            return button.Object;
        }

        Add("Economy", "icons/crate", TestEconomy, "Map.Economy");
        Add("Forge", "icons/forge", ClickCrafting, "Map.Forge", HasForgedItem);
        _listWorldUI.Add(Add("Town", "icons/town", ClickOnTown, "Map.Town", HasTownBuildingToUnlock));
        _listWorldUI.Add(
            Add(
                "Build",
                "icons/hammer",
                ClickBuilding,
                "Map.Build",
                PopupBuildingList.HasBuildingToUnlock,
                156,
                UIColor.Green
            )
        );
        // Starts hidden because the HUD opens on the map; EnableTownUI(true) reveals it once the
        // town has loaded.
        _listTownUI.Add(Add("Map", "icons/map", ClickOnMap, "Map.Map", size: 156, color: UIColor.Green).Hidden());

        // A hex's sheet takes the screen: the bar sinks, and the side columns draw apart.
        Tween Slide(float away) =>
            Tween
                .Sequence()
                .Append(bar.TweenAnchoredPosition(new Vector2(0, -230 * away), SlideSeconds))
                .Join(_leftColumn.TweenAnchoredPosition(LeftColumnPlace - SideRetreat * away, SlideSeconds))
                .Join(_rightColumn.TweenAnchoredPosition(RightColumnPlace + SideRetreat * away, SlideSeconds));

        // MakeRoomForPopup and ComeBack flip this bool. At Slide(1) the bar stands at y = -230,
        // the left column at x = 12 - 340 = -328 and the right one at x = -10 + 340 = 330;
        // Slide(0) brings all three back to their places.
        _animHUD = bar.Add(new Animator { Unscaled = true })
            .AddState("Away", () => Slide(1))
            .AddState("Shown", () => Slide(0))
            .OnBool("select_hex", whenTrue: "Away", whenFalse: "Shown");
    }

    /// <summary>
    /// The curtain and shield get a canvas of their own, outside the HUD's AlphaGroup. IsSwitching
    /// turns off that group's raycasts, and a shield inside it would stop catching presses too.
    /// </summary>
    private void AddCurtain(SceneObject root, Camera camera)
    {
        var screen = root.Holding(Canvas.Build("Curtain", camera, 1)).Rect;
        var curtain = screen.AddImage("Fade").Stretch().Tinted(Theme.Navy.WithAlpha(0)).Hidden();
        _animFade = screen
            .Add(new Animator { Unscaled = true })
            .AddState(
                "Out",
                () =>
                {
                    // The "In" state leaves the image inactive when it completes, so it has to be
                    // switched on again before it can fade.
                    curtain.Object.SetActive(true);
                    // Lasts as long as the second wait in Leave, so the screen is covered by the
                    // time the town starts to load or unload.
                    return curtain.TweenAlpha(1, SwitchStepSeconds);
                }
            )
            .AddState(
                "In",
                () => curtain.TweenAlpha(0, SwitchStepSeconds).OnComplete(() => curtain.Object.SetActive(false))
            )
            .OnBool("fade", whenTrue: "Out", whenFalse: "In");

        // While the HUD lets presses through, they must not reach the map either.
        _shield = screen.AddRect("Shield").Stretch().Solid().Hidden();
    }
}
