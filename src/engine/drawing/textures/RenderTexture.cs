namespace Hexhold.Engine;

/// <summary>A texture that the host draws into; see <see cref="Graphics.Capture"/>.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    public bool IsReleased { get; private set; }

    /// <summary>Lets the host free it.</summary>
    public void Release() => IsReleased = true;
}
