/*
 * Picks the object that plays a part and gives back what was only borrowed. Fixup calls
 * GetCharacter, which looks among the battle's actors first; for an enemy or escort it then tries
 * the actor pool, and last a freshly loaded default. Borrow sets wasFromPool and notes the
 * character with the cinematics manager. Dismiss and Clear read that flag to know what must go
 * back to the pool, and reset it afterwards.
 */
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat.NIS;

// Who plays the part, and giving back a character that was only borrowed.
public sealed partial class NISCharacter
{
    public enum Mode
    {
        Party = 0,
        Custom = 1,
        Escort = 2,
    }

    public Mode mode;

    /// <summary>The enemy's id in the game data, for <see cref="Mode.Custom"/>. It is also the key of its pool.</summary>
    public string characterId = "";

    /// <summary>0 is the leader.</summary>
    public int partyIndex;

    /// <summary>Picks the party member by <see cref="defaultCharacterId"/> instead of by index.</summary>
    public bool useDefaultCharacterId;

    /// <summary>A character template; it is loaded when the battle has nobody for the part.</summary>
    public string defaultCharacterId = "pf_chr_runa";

    /// <summary>Fallen heroes don't appear.</summary>
    public bool ignoreIfDead;

    /// <summary>
    /// Set by Borrow. A freshly loaded character leaves it false, so Dismiss destroys that one
    /// instead of despawning it.
    /// </summary>
    private bool wasFromPool;

    private static SarvikNISManager? Cinematics => CombatGameManager.Instance?.NISManager;

    public static SceneObject? LoadCharacterFromAssets(string templateName)
    {
        var character = CombatActorManager.LoadActor(templateName)?.Copy();
        character?.Name = templateName;
        return character;
    }

    public SceneObject? LoadDefaultCharacter() => InFirstForm(defaultCharacterId == "" ? null : LoadCharacterFromAssets(defaultCharacterId));

    public SceneObject? GetCharacter()
    {
        var actors = CombatActorManager.Instance;
        var character = mode switch
        {
            Mode.Party => actors == null ? null : FindPartyMember(actors)?.Object,
            Mode.Custom => FindEnemy(actors)?.Object ?? TryGetCharacterFromPool(actors?.Pool),
            _ => TakeEscort(actors)?.Object ?? TryGetCharacterFromPool(actors?.Pool),
        };
        character?.GetOrAdd<CombatActorAudio>();
        if (character?.Get<CombatActor>() is { } actor)
        {
            actor.OnEnterNis();
            actor.StopHighlight();
            actor.UpdateIndicatorVisibility(enabled: false, checkLeader: false);
        }
        return character;
    }

    public void Clear(Director director, SequenceTrack track)
    {
        // Covers a borrowed character that RevertFixup left in place, as with keepFixupAfter; for
        // one that Dismiss returned, the flag is already reset.
        if (wasFromPool && characterInstance is { } character)
            CombatActorManager.Instance?.Pool?.Despawn(character.Transform);
        wasFromPool = false;
    }

    internal static CombatActor? FindEscort(CombatActorManager? actors) =>
        actors?.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM).Find(static actor => actor.MercReg?.AIType == AITypes.ESCORT);

    /// <summary>
    /// Only loaded and freshly spawned characters pass through here; actors found in the battle
    /// keep the form they have.
    /// </summary>
    private static SceneObject? InFirstForm(SceneObject? character)
    {
        if (character != null)
            SarvikCharacterUtility.SetAwakened(character, false);
        return character;
    }

    /// <summary>
    /// Null leaves the placeholder empty, and Fixup then mutes its track; no substitute is loaded
    /// for a party member.
    /// </summary>
    private CombatActor? FindPartyMember(CombatActorManager actors)
    {
        var team = actors.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM);
        // The lookup by name disregards partyIndex and ignoreIfDead.
        if (useDefaultCharacterId)
        {
            var named = team.Find(actor => actor.MercenaryData?.TemplateName == defaultCharacterId);
            if (named == null)
                LogManager.Log("NIS Character didn't find an Actor by the Default Character Id! Id=" + defaultCharacterId);
            return named;
        }
        var leader = actors.GetLeaderActor();
        // The leader is taken out of the list, so index 1 is its first entry. With leader A,
        // fallen B and living C in the team, ignoreIfDead makes C index 1 and leaves index 2
        // empty.
        return partyIndex == 0 ? leader : team
            .Where(actor => actor != leader && actor.MercReg?.AIType is AITypes.LEADER or AITypes.ALLY && (actor.Alive || !ignoreIfDead))
            .Concat(ignoreIfDead ? [] : actors.GetDeadAllies())
            .ElementAtOrDefault(partyIndex - 1);
    }

    private CombatActor? FindEnemy(CombatActorManager? actors) =>
        actors?.GetAllActorsByTeam(SimAgentController.OPPONENT_TEAM).Find(actor => actor.MercReg?.DataID == characterId);

    private CombatActor? TakeEscort(CombatActorManager? actors)
    {
        var escort = FindEscort(actors);
        // An escort that belongs to no pool is shown without being marked as borrowed.
        if (escort != null && actors?.Pool?.IsPooled(escort.MercenaryData?.PoolId) == true)
            Borrow(escort.Object);
        return escort;
    }

    private SceneObject? TryGetCharacterFromPool(CombatActorPoolFacade? pool)
    {
        // Without a pool the count is null and the comparison false, so the default gets loaded.
        if (pool?.GetDespawnedCount(characterId) > 0 && pool.Spawn(characterId)?.Object is { } pooled)
        {
            Borrow(pooled);
            return InFirstForm(pooled);
        }
        var loaded = LoadDefaultCharacter();
        if (loaded == null)
            LogManager.LogError("NIS Character couldn't load prefabName=" + defaultCharacterId);
        return loaded;
    }

    private void Borrow(SceneObject character)
    {
        wasFromPool = true;
        Cinematics?.PoolCharacter(characterId, character);
    }

    private void Dismiss(SceneObject character)
    {
        // Taken off the manager's stack first, so that GetPooledCharacter doesn't hand out a
        // character that is about to go.
        Cinematics?.RemovePooledCharacter(characterId);
        // The character must leave the placeholder and regain its scale before the pool takes it
        // back.
        RestoreToOriginalParent();
        if (wasFromPool)
            CombatActorManager.Instance?.Pool?.Despawn(character.Transform);
        else
            character.Destroy();
        wasFromPool = false;
    }
}
