using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Marks the objects of the compression test scene.</summary>
public sealed class TestCompression : Component;
