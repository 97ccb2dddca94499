using Engine;

/// <summary>Marks the boot object as prepared for a key store.</summary>
public sealed class KeyManager_Android : Component;
