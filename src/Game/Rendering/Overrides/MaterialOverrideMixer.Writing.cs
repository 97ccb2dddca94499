/*
 * Writes the blended look into the override block of each material of the renderer and takes it
 * out again. Slots captures the materials on first use and keeps them, so blends start from the
 * original values and don't build on the last frame's result. OnLateFrame calls
 * RemoveOverrideValues and then, if an override is registered, WriteOverrideValues; this order
 * clears values that the previous override drove and the new one doesn't.
 */
using System.Numerics;
using Engine;

// What reaches the renderer.
public sealed partial class MaterialOverrideMixer
{
    private static readonly UniformName teamUniform = "_TeamIndex";
    private static readonly UniformName uvSpeedX = "_MainTexUVSpeedX";
    private static readonly UniformName uvSpeedY = "_MainTexUVSpeedY";
    private static readonly UniformName erosionKeyword = nameof(MaterialProperties.EROSION_ON);

    /// <summary>
    /// Scratch space shared by all slots: it is refilled for one slot and copied out before the
    /// next slot uses it.
    /// </summary>
    private readonly MaterialProperties result = new();
    /// <summary>
    /// True from a write until its removal, so that idle frames touch no block.
    /// </summary>
    private bool hasOverrideValues;

    public int TeamIndex
    {
        get;
        set
        {
            // Goes straight to the blocks, outside the blend, so it holds without any override
            // registered.
            field = value;
            foreach (var slot in Slots)
                slot.Block.Set(teamUniform, value);
        }
    }

    public Vector2 UVSpeed
    {
        get;
        set
        {
            field = value;
            foreach (var slot in Slots)
            {
                slot.Block.Set(uvSpeedX, value.X);
                slot.Block.Set(uvSpeedY, value.Y);
            }
        }
    }

    /// <summary>One for each material of the renderer; none without a renderer.</summary>
    private MaterialSlot[] Slots => field ??= Get<Renderer>() is { } renderer
        ? [.. renderer.SharedMaterials.Select((material, index) => Capture(material, renderer.Overrides(index)))]
        : [];

    private static MaterialSlot Capture(Material? material, UniformOverrides block)
    {
        // A missing material keeps default values but still gets a slot, so slots and material
        // indices stay in step.
        var original = new MaterialProperties();
        if (material != null)
            original.CopyFromMaterial(material);
        return new(original, block, new(block));
    }

    private void WriteOverrideValues(MaterialProperties target, float amount)
    {
        hasOverrideValues = true;
        foreach (var (original, block, painted) in Slots)
        {
            original.LerpTo(result, target, amount, NormalizedTime);
            result.CopyToMaterialPropertyBlock(block);
            // CopyToMaterialPropertyBlock writes no keywords, so this one is set by hand. It is
            // never written as false; removal lets the material's own value show again.
            if (target.EROSION_ON)
                block.Set(erosionKeyword, true);
            painted.Write(target, amount, NormalizedTime);
        }
    }

    /// <summary>Leaves alone what others have set on the renderer.</summary>
    private void RemoveOverrideValues()
    {
        if (!hasOverrideValues)
            return;
        hasOverrideValues = false;
        foreach (var (_, block, painted) in Slots)
        {
            MaterialProperties.RemoveFrom(block);
            // RemoveFrom covers floats and colours, so the keyword needs its own removal.
            block.Remove(erosionKeyword);
            painted.Restore();
        }
    }

    private sealed record MaterialSlot(MaterialProperties Original, UniformOverrides Block, PaintedLook Painted);
}
