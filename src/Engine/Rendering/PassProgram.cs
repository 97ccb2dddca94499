/*
 * Feeds a shader program its uniforms before each draw. The constructor keeps the inputs that the
 * program really has, with parallel arrays for their locations and last uploaded stamps.
 * UploadUniforms finds a source for each input, skips values whose stamp is unchanged and binds
 * textures every time. Call Use first, since OpenGL sets uniforms on the program in use.
 */
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>A compiled pass. It remembers its uniform values and uploads only those that changed.</summary>
internal sealed class PassProgram
{
    // Slot 0 is reserved for the graphic's own texture.
    private const int FIRST_SLOT = 1;

    private readonly ShaderProgram program;
    private readonly ShaderInput[] inputs;
    private readonly int[] locations;
    /// <summary>
    /// For a texture input this only records whether the sampler has been given its slot: -1
    /// before, 0 after.
    /// </summary>
    private readonly long[] uploadedStamps;

    public PassProgram(ShaderProgram program, ShaderInput[] inputs)
    {
        this.program = program;
        // The driver removes uniforms that the shader doesn't use.
        this.inputs = [.. inputs.Where(input => program.Find(input.Name.ToString()) >= 0)];
        locations = [.. this.inputs.Select(input => program.Find(input.Name.ToString()))];
        uploadedStamps = new long[locations.Length];
        // An input without a source has stamp 0, so starting at 0 instead of -1 would skip the
        // upload of its default.
        Array.Fill(uploadedStamps, -1);
        JointRows = program.Find("jointRows");
        ToWorld = program.Find("toWorld");
        ToClip = program.Find("toClip");
    }

    public int JointRows { get; }
    public int ToWorld { get; }
    public int ToClip { get; }

    public void Use() => program.Use();

    /// <summary>Uploads each uniform from the first source that has it: overrides, material, globals, camera.</summary>
    /// <returns>The number of uniforms uploaded.</returns>
    public int UploadUniforms(ShaderValues? block, ShaderValues? material)
    {
        int uploads = 0, slot = FIRST_SLOT;
        for (int i = 0; i < inputs.Length; i++)
        {
            var input = inputs[i];
            int name = input.Name.Number;
            var source =
                block is not null && block.Has(name, out int at) ? block
                : material is not null && material.Has(name, out at) ? material
                : ShaderGlobals.Values.Has(name, out at) ? ShaderGlobals.Values
                : ShaderGlobals.View.Has(name, out at) ? ShaderGlobals.View
                : null;
            if (input.Kind == ShaderInputKind.Texture)
            {
                // The slot advances even when no texture is found, so a sampler gets the same slot
                // on every call: inputs of texture, number, texture get slots 1 and 2. BindTexture
                // relies on this to set the sampler only once.
                BindTexture(source?.At(at).Texture, slot++, i);
                continue;
            }
            long stamp = source?.At(at).Stamp ?? 0;
            // Only stamps are compared, so a switch to another source is noticed only if its stamp
            // differs.
            if (uploadedStamps[i] == stamp)
                continue;
            uploadedStamps[i] = stamp;
            uploads++;
            if (input.Kind == ShaderInputKind.Matrix)
                ShaderProgram.Set(locations[i], source?.At(at).Matrix?.Value ?? Matrix4x4.Identity);
            else
                Set(locations[i], input.Kind, source?.At(at).Vector ?? input.Default);
        }
        return uploads;
    }

    /// <summary>Texture slots are shared by all programs, so textures are bound on every draw.</summary>
    private void BindTexture(Texture? texture, int slot, int input)
    {
        if (uploadedStamps[input] < 0)
        {
            uploadedStamps[input] = 0;
            ShaderProgram.Set(locations[input], slot);
        }
        Rlgl.ActiveTextureSlot(slot);
        // A texture that is missing or has no GPU id is replaced by Raylib's default, so the slot
        // doesn't keep one from an earlier draw.
        Rlgl.EnableTexture(texture is { GpuId: > 0 } ? texture.GpuId : Rlgl.GetTextureIdDefault());
    }

    private static unsafe void Set(int location, ShaderInputKind kind, Vector4 value)
    {
        if (kind == ShaderInputKind.Keyword)
        {
            ShaderProgram.Set(location, (int)value.X);
            return;
        }
        // The pointer covers four floats, but OpenGL reads only as many as the type needs: Vec2
        // takes X and Y.
        Rlgl.SetUniform(location, &value, (int)(kind switch
        {
            ShaderInputKind.Number => ShaderUniformDataType.Float,
            ShaderInputKind.Vector2 => ShaderUniformDataType.Vec2,
            ShaderInputKind.Vector3 => ShaderUniformDataType.Vec3,
            _ => ShaderUniformDataType.Vec4,
        }), 1);
    }
}
