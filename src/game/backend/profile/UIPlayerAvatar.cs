namespace Hexhold.Backend;

/// <summary>A player's avatar in its frame.</summary>
public sealed class UIPlayerAvatar : Component
{
    /// <summary>The current player's avatar, for the HUD.</summary>
    public static UIPlayerAvatar AddCurrentPlayer(RectObject parent, float size)
    {
        var root = parent.AddRect("Avatar").Sized(size, size);
        root.AddIcon("Picture", "portraits/avatar_2000", size);
        root.AddIcon("Frame", "portraits/frame_3000", size);
        return root.Add<UIPlayerAvatar>();
    }
}
