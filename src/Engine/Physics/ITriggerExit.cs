namespace Engine;

/// <summary>
/// Notified when a collider leaves the <see cref="Trigger"/> on the same object, including by being disabled or destroyed.
/// </summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider other);
}
