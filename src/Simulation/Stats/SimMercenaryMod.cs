/*
 * Immutable triple of tag, modifier id and value, which heroes of the battle input can carry in a
 * list.
 */
namespace Brask.Simulation;

/// <summary>Changes one number of an agent when it is set up.</summary>
public sealed record SimMercenaryMod
{
    public SimMercenaryMod(string modId, int modValue)
        : this("", modId, modValue)
    {
    }

    /// <summary>
    /// With two constructors, Json.NET needs the attribute to choose; it matches JSON names to the
    /// parameter names.
    /// </summary>
    [JsonConstructor]
    public SimMercenaryMod(string tag, string modId, int modValue)
    {
        Tag = tag;
        ModID = modId;
        ModValue = modValue;
    }

    public string Tag { get; init; }
    public string ModID { get; init; }
    public int ModValue { get; init; }

    public override string ToString() => $"mod: {Tag} / {ModID} / {ModValue}";
}
