/*
 * Adjusts a cinematic's NISCharacter placeholders and keeps a stack per character id of those
 * borrowed from the pool. Execute calls PrepareTimelineCharacters ahead of Prepare, because Fixup
 * reads the flags and the muting that are set here. NISCharacter pushes through PoolCharacter when
 * it borrows and pops when it dismisses.
 */
using Brask.Pellam.Timeline;
using Brask.Sarvik;
using Engine;

namespace Brask.Gameplay.Combat.NIS;

// Fitting a cinematic's placeholders to this battle, and the characters that cinematics borrow from the actor pool.
public sealed partial class SarvikNISManager
{
    private const int FourthPartyIndex = 3;

    /// <summary>Only the tutorial's party has a fourth hero.</summary>
    private static readonly string[] layoutsWithFourHeroes = ["pf_lvl_layout_underworld_fte", "pf_lvl_layout_underworld_fte_arena"];

    private readonly Dictionary<string, Stack<SceneObject>> characterPoolMap = [];
    /// <summary>
    /// Noted at FADE_ROOM and read when a siege room's victory is prepared.
    /// </summary>
    private bool hadEscortCharacterThisRoom;

    public void PoolCharacter(string key, SceneObject character)
    {
        characterPoolMap.TryAdd(key, []);
        // A character borrowed again under the same key isn't stacked twice.
        if (!characterPoolMap[key].Contains(character))
            characterPoolMap[key].Push(character);
    }

    public void RemovePooledCharacter(string key) => GetPooledCharacter(key);

    /// <summary>Hands over a character that a cinematic has shown, so that it continues as an actor.</summary>
    public SceneObject? GetPooledCharacter(string key) =>
        key != "" && characterPoolMap.TryGetValue(key, out var stack) && stack.TryPop(out var character) ? character.Live() : null;

    private static string GetRootName(SceneObject child) => child.Parent is { } parent ? GetRootName(parent) : child.Name;

    private void PrepareTimelineCharacters(SimNISExecutableData nis)
    {
        if (nis.Get<Director>() is not { } director)
            return;
        NISPlayableDirector.RunActionOnTimelineFixable<NISCharacter>(director, (character, track) =>
        {
            PrepareNisCharacter(character, track, nis);
            return true;
        });
    }

    private void PrepareNisCharacter(NISCharacter character, SequenceTrack track, SimNISExecutableData nis)
    {
        bool isParty = character.mode == NISCharacter.Mode.Party;
        // Fixup skips a track that is muted here, so nobody is cast as the fourth hero.
        if (isParty && character.partyIndex == FourthPartyIndex && BraskBootParams.HasAppLaunched)
            track.Muted = !layoutsWithFourHeroes.Contains(GetRootName(nis.Object));
        if (nis.trigger != SimNISExecutableData.TriggerType.Victory)
            return;

        character.ignoreIfDead |= isParty;
        // In a siege an escort's placeholder stays empty if the room had no escort; otherwise
        // GetCharacter would fall back to the pool or a loaded default. Elsewhere the leader's
        // clips take the length of its own animations, unless the track has the move clip.
        if (combatGameManager.GameConfig.CombatModeType == CombatModeTypes.SIEGE)
            character.disabled |= character.mode == NISCharacter.Mode.Escort && !hadEscortCharacterThisRoom;
        else if (isParty && character is { partyIndex: 0, keepClipLength: false } && !track.Clips.Exists(static clip => clip.Name == "an_chr_move"))
            character.adjustClipLength = character.EaseOut = true;
    }
}
