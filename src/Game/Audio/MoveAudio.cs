using Engine;

namespace Brask;

/// <summary>Plays the sounds of a figure's animations: steps, weapon and magic. It goes on the animator's object.</summary>
public sealed class MoveAudio : Component
{
    // By clip event name.
    private readonly Dictionary<string, AudioEvent> sounds = [];

    /// <summary>Its sound variants, most specific first: its weapon, then "heavy", "beast" or "spider".</summary>
    public string[] Kinds = [];

    [Handler] private void playfootstep() => PlayMove("footstep");

    [Handler] private void OnAnimationHitEvent() => PlayMove("hit");

    [Handler]
    private void PlayMove(string move)
    {
        if (AudioManager.Instance is not { } audio)
            return;
        if (!sounds.TryGetValue(move, out var sound))
        {
            string affinity = Object.GetInChildren<Model>()?.Figure?.Notes.GetValueOrDefault("affinity") ?? "";
            if (audio.FindOfKind("battle_" + move, [.. Kinds, affinity]) is not { } found)
                return;
            sounds[move] = sound = found;
        }
        audio.PlayUI(sound, panObject: Object, usePoolingIfAvailable: true);
    }
}
