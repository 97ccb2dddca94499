using Engine;

/// <summary>Switches a group of particle systems on for as long as they last.</summary>
public sealed class ParticleControl : Component
{
    private readonly List<Particles> _systems = [];

    // Seconds; -1 when the root system loops.
    private float _lifetime;

    public bool Active { get; private set; }

    public void Init()
    {
        GetAllInChildren(_systems, inactive: true);
        _lifetime = Get<Particles>() is { Loops: true }
            ? -1
            : _systems.Select(static system => system.Duration + system.Lifetime).Append(_lifetime).Max();
    }

    public void Activate()
    {
        Active = Object.Active = true;
        _systems.ForEach(static system => system.Play());
        if (_lifetime > 0)
            Later(_lifetime, Deactivate);
    }

    public void Deactivate()
    {
        _systems.ForEach(static system => system.Clear());
        Active = Object.Active = false;
    }
}
