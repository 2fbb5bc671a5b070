/*
 * Holds the GLSL sources that QuadDevice compiles into two programs, joining one vertex stage with
 * either fragment stage. The vertex stage splits the tint into a factor and an added flash, which
 * both fragment stages apply to the texture's colour. With effect.a above 0, Effects reads the red
 * channel as a distance field: red equal to effect.a covers half the pixel, and the edge sharpens
 * as fewer texels fall on a pixel.
 */
namespace Hexhold.Desktop;

/// <summary>The two programs that draw everything. Colours are premultiplied throughout.</summary>
internal static class Shaders
{
    /// <summary>
    /// Effect bytes arrive as 0 to 1: g mixes in the flash, b brightens from 1 to 3 times. With g
    /// at 0.25 and an opaque tint, the picture keeps 0.75 of its colour and gains a quarter of the
    /// tint's. Flat outputs take one corner's value for each triangle, so a quad's corners need
    /// equal tints and effects.
    /// </summary>
    public const string Vertex = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 vertexUv;
        layout(location = 2) in vec4 vertexTint;
        layout(location = 3) in vec4 vertexEffect;
        uniform mat4 viewProjection;
        out vec2 uv;
        flat out vec4 tint;
        flat out vec3 flash;
        flat out vec4 effect;

        void main()
        {
            float mixed = vertexEffect.g;
            float brightness = 1.0 + 2.0 * vertexEffect.b;
            vec3 kept = mixed > 0.0 ? vec3(vertexTint.a * (1.0 - mixed)) : vertexTint.rgb;
            uv = vertexUv;
            tint = vec4(kept * brightness, vertexTint.a);
            flash = vertexTint.rgb * mixed * brightness;
            effect = vertexEffect;
            gl_Position = viewProjection * vec4(position, 1.0);
        }
        """;

    /// <summary>Covers most pixels, so it stays as cheap as can be for machines that draw in software.</summary>
    public const string Plain = """
        #version 330
        in vec2 uv;
        flat in vec4 tint;
        flat in vec3 flash;
        uniform sampler2D atlas;
        out vec4 result;

        void main()
        {
            vec4 picture = texture(atlas, uv);
            result = picture * tint + vec4(flash * picture.a, 0.0);
        }
        """;

    /// <summary>Adds text and grey; see <see cref="Engine.Vertex.Effect"/>.</summary>
    public const string Effects = """
        #version 330
        in vec2 uv;
        flat in vec4 tint;
        flat in vec3 flash;
        flat in vec4 effect;
        uniform sampler2D atlas;
        uniform float fontRange;
        out vec4 result;

        void main()
        {
            vec4 picture = texture(atlas, uv);
            float texelsPerPixel = max(length(dFdx(uv) * vec2(textureSize(atlas, 0))), 0.001);
            float coverage = clamp((picture.r - effect.a) * fontRange / texelsPerPixel + 0.5, 0.0, 1.0);

            vec4 color = (effect.a > 0.0 ? vec4(coverage) : picture) * tint;
            color.rgb += flash * picture.a;
            result = vec4(mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), effect.r), color.a);
        }
        """;
}
