namespace Engine;

/// <summary>Builds the shaders for UI and blits. Textures have premultiplied alpha; vertex colours don't.</summary>
internal static class UIShader
{
    private const string VERTEX = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 color;
        layout(location = 2) in vec2 uv;
        layout(location = 3) in vec2 uv2;
        layout(location = 4) in float shine;
        uniform mat4 toClip;
        out vec4 vertexTint;
        out vec2 vertexUv;
        out vec2 vertexPlace;
        out float vertexShine;
        void main()
        {
            vertexTint = vec4(color.rgb * color.a, color.a);
            vertexUv = uv;
            vertexPlace = uv2;
            vertexShine = shine;
            gl_Position = toClip * vec4(position, 1.0);
        }
        """;

    /// <param name="paint">
    /// GLSL that defines <c>vec4 paint(vec4 texel, vec4 tint, vec2 place)</c>. Both colours and the result are
    /// premultiplied; <c>place</c> runs from 0 to 1 over the graphic or viewport.
    /// </param>
    public static ShaderPass MakePass(string name, string paint, BlendMode? blend) => new()
    {
        Name = name,
        Vertex = VERTEX,
        Fragment = $$"""
            #version 330
            in vec4 vertexTint;
            in vec2 vertexUv;
            in vec2 vertexPlace;
            in float vertexShine;
            uniform sampler2D pixels;
            out vec4 result;
            {{paint}}
            void main()
            {
                vec4 color = paint(texture(pixels, vertexUv), vertexTint, vertexPlace);
                result = vec4(mix(color.rgb, vec3(color.a), vertexShine), color.a);
            }
            """,
        Inputs = [.. ShaderReader.FindInputs(paint)],
        Blend = blend,
    };
}
