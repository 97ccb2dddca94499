namespace Engine;

/// <summary>Hears when a collider leaves the <see cref="Trigger"/> on the same object, also by being switched off or destroyed.</summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider other);
}
