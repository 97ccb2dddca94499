using Brask.Gameplay.Combat;
using Engine;

namespace Brask;

/// <summary>Plays the sounds of a figure's animations: steps, weapon and magic. It goes on the animator's object.</summary>
public sealed class MoveAudio : Component
{
    // By clip event name.
    private readonly Dictionary<string, AudioEvent> sounds = [];

    /// <summary>Its sound variants, most specific first: its weapon, then "heavy", "beast" or "spider".</summary>
    public string[] Kinds = [];

    [Handler] private void playfootstep() => PlayOutsideBattle("footstep");

    [Handler] private void OnAnimationHitEvent() => PlayOutsideBattle("hit");

    // In battle the actor's sound set plays the steps, and a hit only if it lands.
    private void PlayOutsideBattle(string move)
    {
        if (Get<CombatActorAudio>() == null)
            PlayMove(move);
    }

    [Handler]
    private void PlayMove(string move)
    {
        if (AudioManager.Instance is not { } audio)
            return;
        if (!sounds.TryGetValue(move, out var sound))
        {
            string affinity = Object.GetInChildren<Model>()?.Tones ?? "";
            if (audio.FindOfKind("battle_" + move, [.. Kinds, affinity]) is not { } found)
                return;
            sounds[move] = sound = found;
        }
        audio.PlayUI(sound, checkTime: true, panObject: Object, usePoolingIfAvailable: true);
    }
}
