using Engine;

/// <summary>Marks a background character that needs no behaviour.</summary>
public sealed class SimpleActorController : Component;
