using Engine;

namespace Brask;

/// <summary>Lets a figure's moves be heard: its steps, its weapon and its magic. It sits beside the animator.</summary>
public sealed class MoveAudio : Component
{
    // By the words of the moves.
    private readonly Dictionary<string, AudioEvent> sounds = [];

    /// <summary>What it sounds like, what counts most first: its weapon, and "heavy", "beast" or "spider".</summary>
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
