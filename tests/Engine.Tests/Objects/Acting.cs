/*
 * Hands each lifecycle hook to a delegate that a test sets, passing the component itself; a hook
 * whose delegate is unset does nothing.
 */
namespace Engine.Tests.Objects;

/// <summary>Does in its hooks whatever a test says.</summary>
public sealed class Acting : Component
{
    internal Action<Acting>? Begun, Framed, Late, Disabled, Gone;

    protected override void OnStart() => Begun?.Invoke(this);

    protected override void OnFrame() => Framed?.Invoke(this);

    protected override void OnLateFrame() => Late?.Invoke(this);

    protected override void OnDisable() => Disabled?.Invoke(this);

    protected override void OnDestroy() => Gone?.Invoke(this);
}
