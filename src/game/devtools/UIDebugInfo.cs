/*
 * Shows a text panel that follows one building or hero. SetData picks the subject and remembers
 * its model; LateUpdate then rewrites the text from that model and fits the frame to it. The two
 * Describe methods differ in heading and separator and share AppendState and AppendSquads, which
 * append to one reused builder.
 */
using System.Text;

namespace Hexhold.DevTools;

/// <summary>The live figures of one building or hero, which a click with Left Control opens in a battle.</summary>
public sealed class UIDebugInfo : Component
{
    public static readonly Template<UIDebugInfo> Template = new(Build);

    private const float Margin = 26f;

    private readonly StringBuilder _text = new();
    private Label _label = null!;
    private BuildingPresenterImplementation? _building;
    private HeroPresenter? _hero;

    // Presenters are pooled. Once one is put away or has another model, the unit has gone and its last text stays.
    private BuildingModel? _model;

    /// <summary>
    /// Sets all three fields at once: clearing the other presenter keeps a former subject from
    /// being described, and the model taken here is what LateUpdate compares with.
    /// </summary>
    public void SetData(BuildingPresenterImplementation building) =>
        (_building, _hero, _model) = (building, null, building.concreteModel);

    public void SetData(HeroPresenter hero) => (_building, _hero, _model) = (null, hero, hero.concreteModel);

    public void Close() => HUDBattle.Close<UIDebugInfo>();

    protected override void LateUpdate()
    {
        _text.Clear();
        // Both tests are needed: a presenter put away is inactive, while one reused for another
        // unit is active but holds a different model. If neither branch runs, the builder stays
        // empty.
        if (_building is { Object.IsActive: true } && _building.concreteModel == _model)
            Describe(_building);
        else if (_hero is { Object.IsActive: true } && _hero.concreteModel == _model)
            Describe(_hero);
        // An empty builder means the subject has gone, so the label is left alone. The second test
        // compares characters without creating a string, which spares the layout work while the
        // figures stand still.
        if (_text.Length == 0 || _text.Equals(_label.Text))
            return;
        _label.Text = _text.ToString();
        // Must follow the new text, since the preferred height depends on it. The margin counts
        // above and below: a label 200 high gives a frame of 252.
        Rect.SizeDelta = Rect.SizeDelta.WithY(_label.PreferredSize.Y + 2 * Margin);
    }

    private static UIDebugInfo Build()
    {
        var root = new RectObject(nameof(UIDebugInfo)).Sized(480f, 300f).Anchor(Align.TopLeft).At(24f, -150f);

        // The battle goes on under it, in sight and in reach of the mouse.
        root.AddImage("Frame", "ui/navy").Stretch().Tinted(Color.White.WithAlpha(0.8f));
        var label = root.AddValue("Text", "", TextStyle.LightSmall with { Size = 24f }, 0f, Align.TopLeft);
        var overlay = root.Add(
            new UIDebugInfo { _label = label.Sized(0f, 0f).Anchor(Align.TopLeft).At(Margin, -Margin) }
        );
        root.AddCloseButton(overlay.Close);
        return overlay;
    }

    private void Describe(BuildingPresenterImplementation building)
    {
        var model = building.concreteModel;
        _text.Append($"{building.buildingType} {model.ttx.level}");
        AppendState(building.controller.player, model);
        _text.Append($"Prod Speed: {model.produceTime:0.00}\nSquads Atk_Prt_Msp_Asp:\n");
        AppendSquads(model, '_');
    }

    private void Describe(HeroPresenter hero)
    {
        _text.Append("Hero");
        AppendState(hero.controller.player, hero.concreteModel);
        _text.Append("Squads At/Pr/Ms/As:\n");
        AppendSquads(hero.concreteModel, '/');
    }

    private void AppendState(Player owner, BuildingModel model) =>
        _text.Append($"\n\nOwner: {owner}\nHP: {model.GetHealth()}\n");

    private void AppendSquads(BuildingModel model, char bar)
    {
        for (var i = 0; i < model.squads.Count; i++)
        {
            var squad = model.squads[i];
            _text.Append($"  {squad.warriorType} {squad.attackPerWarrior}{bar}{squad.armorPerWarrior}{bar}");
            _text.Append($"{squad.moveSpeed:0.00}{bar}{squad.attackCoolDown:0.00}\n");
            _text.Append($"    {squad.warriorsCount.Value} _{squad.lastWarriorArmor.Value}\n");
        }
    }
}
