/*
 * Listens to the established login type and writes social and native logins to the preferences,
 * from which LoggingIn picks its strategy.
 */
namespace Hexhold.Backend;

/// <summary>Remembers between runs how the player last logged in, and which identities were ever linked.</summary>
public sealed class LoginStorage
{
    private const string LastLoginTypeStr = "f0e6c30bbe3f292a4415b906ad768211";
    private const string FacebookLinkedStr = "73ba9414e9a0f6c268815a60c155197d";
    private const string NativeServiceLinkedStr = "028da54991fc069fd99bb08f9a9a2aa1";

    public LoginStorage() => PlayFabWrapper.EstablishedLoginType.Skip(1).Subscribe(Record);

    public LoginType LastLoginType { get; private set; } = (LoginType)Prefs.GetInt(LastLoginTypeStr);
    public bool IsFacebookLinked => Prefs.GetInt(FacebookLinkedStr) == 1;
    public bool IsNativeServiceLinked => Prefs.GetInt(NativeServiceLinkedStr) == 1;

    private void Record(LoginType type)
    {
        // Nothing and CustomId leave the remembered kind alone, so LoginLast goes on using the
        // social or native one.
        if (type is LoginType.Nothing or LoginType.CustomId)
            return;
        Prefs.SetInt(type == LoginType.Facebook ? FacebookLinkedStr : NativeServiceLinkedStr, 1);
        // With Facebook linked and Facebook last, a Native login stores Facebook for the next run,
        // while LastLoginType becomes Native for this one.
        Prefs.SetInt(LastLoginTypeStr, (int)(IsFacebookLinked && type != LastLoginType ? LoginType.Facebook : type));
        LastLoginType = type;
    }
}
