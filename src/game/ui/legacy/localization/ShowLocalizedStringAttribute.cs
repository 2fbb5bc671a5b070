/*
 * Carries display settings for a field that holds a text key; it only stores them, and whatever
 * reads the attribute by reflection has to act on them.
 */
namespace Hexhold.UI;

/// <summary>Marks a field that holds a text key, for tools that show the text beside it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ShowLocalizedStringAttribute(
    string? memberName,
    int numLines = 1,
    bool showSource = true,
    bool localize = true,
    bool readOnly = false,
    string badKeyPrefix = ShowLocalizedStringAttribute.BAD_KEY_PREFIX
) : Attribute
{
    public const string BAD_KEY_PREFIX = "Bad key: ";

    /// <summary>
    /// Lets the attribute be written without a member name: a first argument that is a string picks
    /// the primary constructor, while none or a number lands here and leaves MemberName null.
    /// </summary>
    public ShowLocalizedStringAttribute(
        int numLines = 1,
        bool showSource = true,
        bool localize = true,
        bool readOnly = false,
        string badKeyPrefix = BAD_KEY_PREFIX
    )
        : this(null, numLines, showSource, localize, readOnly, badKeyPrefix) { }

    public string? MemberName => memberName;
    public int NumLines => numLines;
    public bool ShowSource => showSource;
    public bool Localize => localize;
    public bool ReadOnly => readOnly;
    public string BadKeyPrefix => badKeyPrefix;
}
