namespace Hexhold.Obsolete36.Parameters;

/// <summary>Owns the earlier <see cref="AppSettings"/>, and loads them when first asked. Battles never read them.</summary>
public static class AppSettingsService
{
    public const string FileName = "9a591b627b0b5a3a1b45b4039c601d37";

    private static JSONPacker<AppSettings>? _packer;

    static AppSettingsService() => Runtime.WasReset += () => _packer = null;

    public static JSONPacker<AppSettings> Packer => _packer ??= LoadPacker();

    public static AppSettings Value => Packer.Value;

    public static void Upgrade() => Packer.Upgrade("settings");

    private static JSONPacker<AppSettings> LoadPacker()
    {
        var packer = new JSONPacker<AppSettings>(FileName);
        packer.Load();
        return packer;
    }
}
