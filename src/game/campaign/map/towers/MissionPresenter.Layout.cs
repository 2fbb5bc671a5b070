/*
 * Builds the tower's objects in code and fills the fields that the rest of the class switches on
 * and off. Template runs Build for the tower itself; the private templates make the gold and score
 * drops and the fireworks thrown after a victory. Where a picture hangs in the tree matters,
 * because hiding or moving a parent takes its children along.
 */
namespace Hexhold.Campaigns;

public sealed partial class MissionPresenter
{
    public static readonly Template<MissionPresenter> Template = new(Build);

    /// <summary>
    /// Crowns, top pivot, collider and fireworks are all placed from this height, so changing it
    /// moves them together.
    /// </summary>
    private const float Height = 6.4f;
    private const float BossHeight = 5;
    private const float BadgeScale = 2.1f;

    private static readonly Template<DropOnMap> _dropGold = new(() =>
        DropOnMap.Build("GoldDrop", "campaign/drop_gold")
    );
    private static readonly Template<DropOnMap> _dropScore = new(() =>
        DropOnMap.Build("ScoreDrop", "campaign/drop_score")
    );
    private static readonly Template<SceneObject> _fxTower = new(BuildFireworks);

    private static MissionPresenter Build()
    {
        var root = new SceneObject("View");
        // The box is 8.8 high and centred at 2.2, so it reaches from 2.2 below the tower's foot to
        // 6.6 above it.
        root.Add(new BoxCollider2D { Size = new(5.6f, Height + 2.4f), Offset = new(0, Height / 2 - 1) });
        // Swells from 0.88 to 1.08 in 1.1 seconds and shrinks back the same way, a cycle of 2.2
        // seconds. Order -1 keeps it behind the tower.
        var light = AddPicture(root, "Light", "campaign/light", -1).At(0, 2);
        light
            .Add(new Animator { DefaultState = "pulse" })
            .AddState(
                "pulse",
                () =>
                    Tween
                        .Value(0.88f, 1.08f, 1.1f, size => light.LocalScale = new(size))
                        .SetEase(Ease.InOutSine)
                        .SetLoops(-1, LoopType.Yoyo)
            );

        // The plate with its number and both owner pictures hang under this object, so they vanish
        // with it when a boss takes its place. The lock, light, crowns and leader hang under the
        // root and stay.
        var tower = AddPicture(root, "Tower", "campaign/tower", 0);
        var plate = AddPicture(tower, "Plate", "campaign/plate", 2).At(0, -1.2f);
        // A parent of their own lets InitBoss lower the three crowns in one move.
        var crowns = root.AddChild("Crowns");
        var leader = root.AddChild("Leader").At(3.7f, 0.9f);
        leader.LocalScale = new(BadgeScale);
        // The boss pictures follow the order of Enum.GetNames, which goes by value, and InitBoss
        // uses the boss type as an index into them. BossType's values must therefore run from 0
        // without gaps.
        return root.Add(
            new MissionPresenter
            {
                _light = light,
                _tower = tower,
                _imageTower = AddPicture(tower, "Own", "campaign/tower_own", 1),
                _imageTowerEnemy = AddPicture(tower, "Enemy", "campaign/tower_enemy", 1),
                _bosses =
                [
                    .. Enum.GetNames<BossType>()
                        .Select(boss => AddPicture(root, boss, $"campaign/boss_{boss.ToLowerInvariant()}", 0).Hidden()),
                ],
                _imageTowerLock = AddPicture(root, "Lock", "campaign/lock", 2).At(0, 1.6f),
                _labelNumber = plate
                    .AddChild("Number")
                    .Add(
                        new TextRenderer
                        {
                            FontSize = 1.35f,
                            Weight = FontWeight.Bold,
                            Align = Align.Center,
                            Color = Theme.Cream,
                            Outline = 0.1f,
                            SortingOrder = 4,
                        }
                    ),
                _crownTop = AddCrown(crowns, "CrownTop", 0),
                _crownLeft = AddCrown(crowns, "CrownLeft", -1),
                _crownRight = AddCrown(crowns, "CrownRight", 1),
                _leaderAvatar = leader.Add(new SpriteRenderer { SortingOrder = 3 }),
                towerTopPivot = root.AddChild("Top").At(0, Height - 0.6f),
                towerBottomPivot = root.AddChild("Bottom"),
            }
        );
    }

    private static SceneObject AddPicture(SceneObject parent, string name, string sprite, int order) =>
        parent.AddChild(name).Add(new SpriteRenderer { Sprite = Sprites.Get(sprite), SortingOrder = order }).Object;

    /// <summary>
    /// Side is -1, 0 or 1. The top crown lands at (0, 7.15) without tilt, the left one at (-1.6,
    /// 6.2) turned by 24 and the right one at (1.6, 6.2) turned by -24.
    /// </summary>
    private static SceneObject AddCrown(SceneObject parent, string name, int side)
    {
        var crown = AddPicture(parent, name, "campaign/crown", 2).At(side * 1.6f, Height + (side == 0 ? 0.75f : -0.2f));
        crown.LocalAngle = side * -24;
        return crown;
    }

    private static SceneObject BuildFireworks()
    {
        const float seconds = 1.5f;
        var root = new SceneObject("Fireworks");
        // The animator serves as a timer here: its default state destroys the whole effect after 3
        // seconds, twice the sparks' lifetime, so that they are not cut off.
        root.Add(new Animator { DefaultState = "burn" })
            .AddState("burn", () => Tween.Delay(2 * seconds, () => root.Destroy()));
        root.AddChild("Sparks")
            .At(0, Height / 2)
            .Add(
                new ParticleSystem
                {
                    Frames = [Sprites.Get("campaign/spark")],
                    PlayOnEnable = true,
                    Burst = 44,
                    Lifetime = seconds,
                    StartSpeed = 13,
                    StartSize = 1.6f,
                    Spread = 360,
                    Variation = 0.5f,
                    Drag = 1.8f,
                    Gravity = 4,
                    Spin = 200,
                    SortingLayer = SortingLayer.FX,
                }
            );
        return root;
    }
}
