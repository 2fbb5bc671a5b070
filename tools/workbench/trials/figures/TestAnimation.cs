namespace Hexhold.Workbench;

/// <summary>Tries the scene's hero model: its weapons, its clips and the directions that it can face.</summary>
internal sealed class TestAnimation : Component
{
    /// <summary>Each gets a toggle for bare hands, and then one for each weapon.</summary>
    public required RectObject _dropdownR;
    public required RectObject _dropdownL;

    /// <summary>The animator's number for each weapon of the right hand.</summary>
    public List<int> animationR = [];
    public List<Template?> weaponsR = [];
    public List<Template?> weaponsL = [];

    private ModelAnimator _animator = null!;
    private SceneObject? _pointWeapons1;
    private SceneObject? _pointWeapons2;

    public void SetWeaponR(int value)
    {
        if (!Hold(_pointWeapons1, weaponsR, value) || value > animationR.Count)
            return;
        _animator.SetInteger(ModelParameters.Weapon, animationR[value - 1]);
        _animator.SetTrigger(ModelParameters.WeaponChange);
    }

    public void SetWeaponL(int value) => Hold(_pointWeapons2, weaponsL, value);

    public void Rotate(Slider slider) => _animator.Heading.LocalEulerAngles = new(0, slider.Value * -360 + 120, 0);

    public void Attack() => _animator.SetTrigger(ModelParameters.Attack);

    public void Death() => _animator.SetTrigger(ModelParameters.Die);

    public void Move(Toggle toggle) => _animator.SetBool(ModelParameters.Move, toggle.IsOn);

    protected override void OnCreate()
    {
        _animator = Scenes.Find<ModelAnimator>()!;
        _pointWeapons1 = _animator.Object.FindDeep(ModelParameters.RightHandPivot);
        _pointWeapons2 = _animator.Object.FindDeep(ModelParameters.LeftHandPivot);
        AddOptions(_dropdownR, weaponsR, SetWeaponR);
        AddOptions(_dropdownL, weaponsL, SetWeaponL);
        SetWeaponR(0);
        SetWeaponL(0);
    }

    /// <summary>Empties the hand, and tells whether the value, which counts from 1, names an entry to fill it with.</summary>
    private static bool Hold(SceneObject? point, List<Template?> weapons, int value)
    {
        if (point is null)
            return false;
        Lib.RemoveObjects(point);
        if (value < 1 || value > weapons.Count)
            return false;
        weapons[value - 1]?.InstantiateObject(point);
        return true;
    }

    private static void AddOptions(RectObject list, List<Template?> weapons, Action<int> choose)
    {
        var group = list.Add<ToggleGroup>();
        foreach (var (value, weapon) in weapons.Prepend(null).Index())
        {
            var name = weapon?.BuildObject().Name ?? "None";
            var option = list.AddRect(name).Sized(220f, 60f);
            var toggle = option.AddToggleLook("ui/tab_on", "ui/tab_off", isOn: value == 0).Toggle;
            option.AddValue("Label", name, TextStyle.Light, 200f);
            toggle.Group = group;
            toggle.Changed += isOn =>
            {
                if (isOn)
                    choose(value);
            };
        }
    }
}
