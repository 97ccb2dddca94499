using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>Plays a short sequence when the leader comes to the gate. Meanwhile the player only watches.</summary>
public sealed class SampleGate : Component, ITriggerEnter
{
    [Stored] private Director _Director = null!;
    [Stored] private SampleRoom _Room = null!;
    [Stored] private SamplePlayer _Player = null!;

    public void OnTriggerEnter(Collider other)
    {
        var leader = _Room.Leader;
        if (other.Object != leader.Object || leader.Foe is not null || !_Player.Enabled)
            return;
        _Player.Enabled = false;
        leader.Goal = Transform.WorldPosition;
        _Director.Play().Then(_ => _Player.Enabled = true);
    }

    // The gate belongs to the yard, which knows nothing of this.
    protected override void OnStart() => _Director.Bindings.Add(new() { Name = "gate", To = Scenes.Find("gate") });
}
