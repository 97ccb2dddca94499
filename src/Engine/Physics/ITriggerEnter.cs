namespace Engine;

/// <summary>Hears when a moving collider comes into the <see cref="Trigger"/> on the same object.</summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
