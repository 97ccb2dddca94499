using Brask.Gameplay.Combat;

/// <summary>Plays a sound from the target character's own set.</summary>
[FXEvent(typeof(FXAudioTrack))]
public sealed class FXPlayUnitAudioEvent : FXAudioEventBase
{
    public CombatActorAudio.AudioId commonAudioId = CombatActorAudio.AudioId.MELEE_1;

    /// <summary>
    /// Does nothing once the event is spent or when the effect has no target.
    /// </summary>
    public override void StartEvent()
    {
        if (IsSpent || Effect?.targetEntity is not { } target)
            return;
        // A combat actor supplies its own audio control; only a target without an actor is
        // searched for the component itself.
        var audio = target.Get<CombatActor>() is { } actor ? actor.ActorAudioControl : target.Get<CombatActorAudio>();
        audio?.Play(commonAudioId);
    }
}
