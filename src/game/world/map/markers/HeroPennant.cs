/*
 * Setup picks the flag, writes the level and shows the pennant, which the squad's template leaves
 * hidden. From then on an event refreshes the level, and LateUpdate keeps the flag turned to the
 * camera.
 */
namespace Hexhold.WorldMap;

/// <summary>The flag over a hero, in his side's colour and with his level on it.</summary>
public sealed class HeroPennant : Component
{
    internal SpriteRenderer _meshRenderer = null!;
    internal TextRenderer _text = null!;
    internal Sprite _allyPennantTexture = null!;
    internal Sprite _enemyPennantTexture = null!;
    private Hero? _hero;
    private Camera? _camera;

    public void Setup(int playerID, Hero hero)
    {
        // The hero must be stored before HeroUpdate, which reads the level from this field and
        // writes an empty text without a hero.
        _hero = hero;
        _camera = Scenes.Find<CameraManager>()?.GetInChildren<Camera>(includeInactive: true);
        _meshRenderer.Sprite = playerID > 1 ? _enemyPennantTexture : _allyPennantTexture;
        HeroUpdate();
        Object.SetActive(true);
        HeroEvents.HeroLevelChanged.Subscribe(HeroUpdate);
    }

    public void HeroUpdate() => _text.Text = $"{_hero?.level}";

    protected override void LateUpdate()
    {
        // Taking over the camera's rotation keeps the flag parallel to the screen; without a
        // living camera it keeps its last rotation.
        if (_camera.IsAlive())
            Object.Rotation = _camera.Object.Rotation;
    }
}
