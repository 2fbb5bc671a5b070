/*
 * Checks how a hero's model and its gear follow the animator, and how other model components drive
 * the same body. The constructor dresses the model with a helmet of tier 1 before the animator is
 * initialised and set idling, and the tests share that hero and model. Some tests act through the
 * animator, some call the model directly, and two add a further model component that takes over
 * the existing base animator.
 */
namespace Hexhold.Tests.Animation;

public sealed class HeroModelTests : AnimationTest
{
    private readonly AtlasAnimator _hero;
    private readonly CharacterAnimatorCombat _model;

    public HeroModelTests()
    {
        _hero = FigureTemplates.Hero(new SceneObject("Hero"), HeroType.Warrior);
        // The hero was built from a plain SceneObject; hanging its parent under a created one
        // brings it into the scene, where frames reach it.
        _hero.Object.Parent!.SetParent(SceneObject.Create("Field"));
        _model = _hero.characterAnimator!;
        _model.Setup(new HeroTTX { attackInterval = 2, headEquipTemplate = Helmet(1) });
        _hero.Initialize();
        _hero.logicalPosition = Vector3.Zero;
        _hero.PlayIdle();
    }

    [Fact]
    public void DressingASlotAgainLeavesOnlyTheNewPieceAndTheDefaultLook()
    {
        var head = _model.Object.FindDeep(ModelParameters.HeadPivot)!;
        // The default look stays a child of the pivot and is merely hidden while a piece is worn,
        // so taking the piece off can show it again. The helmet of tier 1, in contrast, has to go
        // when tier 3 arrives.
        var hair = head.AddChild("default");

        _model.ToGearClothing(SlotType.Head, Helmet(3));
        Assert.Equal(["default", "helmet_3"], head.Children.Select(child => child.Name));
        Assert.False(hair.ActiveSelf);

        _model.ToGearClothing(SlotType.Head, null);
        Assert.True(Assert.Single(head.Children).ActiveSelf);
    }

    [Fact]
    public void TheModelAndItsGearFollowTheAnimatorsStateHeadingAndSide()
    {
        _hero.SetSide(Player.Player2);
        _model.Object.LocalPosition = new(0, -105, 0);
        _hero.lookDirection = new(-1, 2);
        _hero.timeScale = 0.5f;
        _hero.PlayOnce("ATTACK");
        // At half speed this is 0.55 s of the attack, which is frame 3. The helmet has to show the
        // same clip, view, frame and mirroring as the body, and to be drawn at the origin although
        // the model was shifted by -105.
        Seconds(1.1f);

        var body = _model._baseAnimator.Body;
        var helmet = _model.GetInChildren<EquipmentOverlay>()!;
        Assert.Equal("figures/hero_warrior_red/attack_back_3", body.Sprite!.Name);
        Assert.Equal("figures/hero_warrior_helmet_1/attack_back_3", helmet.Sprite!.Name);
        Assert.True(body.FlipX && helmet.FlipX);
        Near(Vector3.Zero, helmet.Position);
    }

    [Fact]
    public void ABossModelReadsTwoIdlesAsALongAttackAndRefusesUnknownStates()
    {
        ExpectError("'PREVIEW' not implemented");
        _model._heroType = HeroType.Boss;
        // PREVIEW is refused with a logged error and changes nothing, so the state checked
        // afterwards is the one that IDLE left.
        foreach (var name in new[] { "IDLE2", "IDLE", "PREVIEW" })
            _model.PlayAnimation(name);
        Assert.Equal(CharacterAnimatorBase.AnimationState.Attack2, _model.currentState);
    }

    [Fact]
    public void ASelfContainedModelDressesOnFirstUseAndPlaysByName()
    {
        var body = _model._baseAnimator;
        var model = _model.Object.Add(new CharacterAnimator { _baseAnimator = body, rootModel = body.Heading });
        model.Init(new HeroTTX { attackInterval = 4, headEquipTemplate = Helmet(2) });
        Step();
        // The overlay must be the only one, so the helmet put on by the constructor has been
        // replaced. The attack speed is the inverse of the interval: 1 / 4 = 0.25.
        Assert.Equal("helmet_2", Assert.Single(model.GetAllInChildren<EquipmentOverlay>()).Name);
        Assert.Equal(0.25f, body.GetFloat(ModelParameters.AttackSpeed));

        model.Play("IDLE2");
        Assert.Equal(FigureClip.Idle, body.Clip);
        model.Play("IDLE");
        Assert.Equal(FigureClip.Attack, body.Clip);
    }

    [Fact]
    public void AModelThatRisesFromTheGroundTellsItsMaterialsWhereThatIs()
    {
        var body = _model._baseAnimator;
        var robe = body.Object.AddChild("Robe").Add(new SpriteRenderer { Material = new Material() });
        var model = _model.Object.Add(new ArcherCharacterAnimator { _baseAnimator = body, rootModel = body.Heading });
        // Both models use the same body, so the first is switched off to keep it from driving that
        // body as well.
        _model.Enabled = false;
        model.Init();

        _hero.logicalPosition = new(3, 2, 0);
        Step(3);

        // The position travels in a colour, with X, Y and Z in the red, green and blue channels.
        var ground = robe.Material!.GetColor(ModelParameters.PlanePosition);
        Near(model.Position, new(ground.R, ground.G, ground.B));
    }

    private static Template? Helmet(int tier) => HeroModels.Equipment(HeroEquipmentType.Helmet, tier);
}
