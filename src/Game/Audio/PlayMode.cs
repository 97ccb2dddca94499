namespace Brask;

/// <summary>What becomes of a sound when its <see cref="AudioEmitter"/> plays the next.</summary>
public enum PlayMode
{
    /// <summary>It ends.</summary>
    Interrupt = 0,

    /// <summary>It plays on and moves with the emitter.</summary>
    Stack = 1,

    /// <summary>It plays on where it began.</summary>
    Breadcrumb = 2,
}
