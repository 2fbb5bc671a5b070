namespace Hexhold.UI;

/// <summary>A typeface made of pictures: each character's sprite and how far it moves the pen, in pixels.</summary>
public sealed record PictureFont(
    float LineHeight,
    IReadOnlyDictionary<int, (Sprite? Picture, float Advance)> Characters
)
{
    /// <summary>Outlined digits that overlap a little.</summary>
    public static PictureFont Digits => field ??= OfDigits();

    private static PictureFont OfDigits()
    {
        const float Tightness = 0.8f;
        var pictures = Enumerable.Range(0, 10).Select(digit => Sprites.Get($"ui/digit_{digit}")).ToArray();
        var characters = pictures
            .Index()
            .ToDictionary(p => '0' + p.Index, p => ((Sprite?)p.Item, p.Item.Size.X * Tightness));
        characters[' '] = (null, pictures[0].Size.X / 2f);
        return new(pictures[0].Size.Y, characters);
    }
}
