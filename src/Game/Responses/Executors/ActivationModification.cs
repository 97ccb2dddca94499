namespace Brask.Pellam.ExecutorSystem;

/// <summary>How an action changes an on/off value.</summary>
public enum ActivationModification
{
    KeepAsIs = 0,
    Enable = 1,
    Disable = 2,
    Invert = 3,

    /// <summary>Takes the request's <see cref="ExecutableDataInstance.isActive"/>.</summary>
    Instance = 4,

    InstanceInvert = 5,
    PreviousValue = 6,

    /// <summary>On while the request is active, else the previous value.</summary>
    InstancePrevValue = 7,
}
