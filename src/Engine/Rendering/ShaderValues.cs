using System.Numerics;

namespace Engine;

/// <summary>A small table of uniform values by name.</summary>
public abstract class ShaderValues
{
    /// <summary>Smaller tables are searched faster than an index can be kept.</summary>
    private const int MIN_INDEXED_COUNT = 12;

    private static long lastStamp;

    private ShaderValue[] values = [];
    private int count;

    /// <summary>For large tables: each name's position in the values, by the name's number. Entries may be stale.</summary>
    private int[] positions = [];

    private protected ShaderValues()
    {
    }

    public void Set(UniformName name, Vector4 value)
    {
        ref var entry = ref Entry(name);
        if (entry.Stamp != 0 && entry.Vector == value)
            return;
        entry.Vector = value;
        entry.Stamp = ++lastStamp;
    }

    public void Set(UniformName name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public void Set(UniformName name, Vector2 value) => Set(name, new Vector4(value, 0, 0));

    public void Set(UniformName name, Vector3 value) => Set(name, new Vector4(value, 0));

    public void Set(UniformName name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    /// <summary>Sets a keyword, which shaders read as an int uniform.</summary>
    public void Set(UniformName keyword, bool isOn) => Set(keyword, isOn ? 1f : 0f);

    /// <summary>Null samples as white.</summary>
    public void Set(UniformName name, Texture? value)
    {
        ref var entry = ref Entry(name);
        entry.Texture = value;
        entry.Stamp = ++lastStamp;
    }

    /// <param name="value">For row vectors, as in System.Numerics.</param>
    public void Set(UniformName name, in Matrix4x4 value)
    {
        ref var entry = ref Entry(name);
        (entry.Matrix ??= new()).Value = value;
        entry.Stamp = ++lastStamp;
    }

    /// <summary>The number, vector, colour or keyword of that name, or null when it isn't set here.</summary>
    public Vector4? Find(UniformName name) => Has(name.Number, out int at) ? values[at].Vector : null;

    private protected void RemoveOne(UniformName name)
    {
        if (!Has(name.Number, out int at))
            return;
        values[at] = values[--count];
        values[count] = default;
        UpdateIndex();
    }

    /// <summary>Removes all values.</summary>
    private protected void RemoveAll()
    {
        Array.Clear(values, 0, count);
        count = 0;
    }

    private protected void CopyFrom(ShaderValues source)
    {
        values = [.. source.values.AsSpan(0, source.count)];
        count = values.Length;
        UpdateIndex();
        foreach (ref var value in values.AsSpan())
            if (value.Matrix is { } matrix)
                value.Matrix = new() { Value = matrix.Value };
    }

    internal bool Has(int name, out int at)
    {
        if (count >= MIN_INDEXED_COUNT)
        {
            at = name < positions.Length ? positions[name] : count;
            return at < count && values[at].Name == name;
        }
        for (at = 0; at < count; at++)
            if (values[at].Name == name)
                return true;
        return false;
    }

    internal ref readonly ShaderValue At(int at) => ref values[at];

    private ref ShaderValue Entry(UniformName name)
    {
        if (!Has(name.Number, out int at))
        {
            if (count == values.Length)
                Array.Resize(ref values, Math.Max(4, count * 2));
            at = count++;
            values[at] = new() { Name = name.Number };
            UpdateIndex();
        }
        return ref values[at];
    }

    private void UpdateIndex()
    {
        if (count < MIN_INDEXED_COUNT)
            return;
        for (int at = 0; at < count; at++)
        {
            int name = values[at].Name;
            if (name >= positions.Length)
                Array.Resize(ref positions, name * 2 + 1);
            positions[name] = at;
        }
    }
}
