namespace Engine;

/// <summary>The hooks that a component class overrides. The others are never called.</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    Create = 1,
    Enable = 2,
    Disable = 4,
    Start = 8,
    Frame = 16,
    LateFrame = 32,
    Destroy = 64,
    Pause = 128,
    Quit = 256,
}
