/*
 * Finds a particle template by the exact name of its object, giving the first match, or null if
 * there is none.
 */
using Engine;

public sealed class ParticleLibrary : Component
{
    public SceneObject?[] ParticleList = [];

    public SceneObject? GetParticle(string id) => Array.Find(ParticleList, template => template?.Name == id);
}
