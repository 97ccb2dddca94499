namespace Engine;

/// <summary>Notified when a moving collider enters the <see cref="Trigger"/> on the same object.</summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
