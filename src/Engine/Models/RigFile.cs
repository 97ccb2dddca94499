namespace Engine;

/// <summary>The rigs of a library of figures, by name.</summary>
internal sealed record RigFile(Dictionary<string, Rig> Rigs);
