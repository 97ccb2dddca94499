/*
 * Builds the configuration for playing back a recorded simulation and hands it to the game mode
 * manager. StartReplay lets CreatePlaybackConfig choose between the siege path and the ordinary
 * one, adds the way back and switches the mode. GetConfig rebuilds the player's side for both
 * paths, since GetSiegeConfig takes its Player from there.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Newtonsoft.Json.Linq;
using static Brask.Sarvik.CombatMode;

namespace Brask;

/// <summary>Turns a recorded battle back into one that the battle mode plays.</summary>
public static class BattleReplayController
{
    private const string COMMANDS = "serializedCommands";

    /// <summary>Reads the replay that the server keeps of a siege.</summary>
    /// <exception cref="Newtonsoft.Json.JsonException">It is damaged or names an unknown command.</exception>
    public static SimReplay.SimReplayData ParseReplay(JObject replay)
    {
        // Where no member is named for them, the commands are the last one.
        if (replay.Property(COMMANDS, StringComparison.OrdinalIgnoreCase) == null && replay.Last is JProperty { Value: JArray commands })
            replay = new JObject(replay) { [COMMANDS] = commands };
        // The commands are added to a copy, so the caller's object stays as it was. A replay that
        // names them in any letter case goes through unchanged.
        return SimReplay.Read(replay);
    }

    /// <param name="wayBack"><see cref="CombatModeConfig.WayBack"/></param>
    public static void StartReplay(SimReplay.SimReplayData replay, string? replayFilename, TransitionWindowsInfo? wayBack = null)
    {
        var config = CreatePlaybackConfig(replay, replayFilename);
        config.WayBack = wayBack;
        GameModeManager.Instance?.SetMode(GameModeManager.GameModeType.CombatMode, config);
    }

    public static CombatModeConfig CreatePlaybackConfig(SimReplay.SimReplayData replay, string? replayFilename)
    {
        var config = replay.Input.Siege != null ? GetSiegeConfig(replay, castleLevel: 0) : GetConfig(replay);
        // A siege needs no level lookup. Otherwise the recorded level id is searched in the
        // current game data, and an unknown level leaves the dungeon id blank.
        if (replay.Input.Siege == null)
            config.DebugDungeonModelID = RecordContext.Current.Gamedata?.ChapterLevels.FindByPK(replay.Input.Config.LevelId)?.DungeonID ?? "";
        config.ReplayData = replay;
        config.ReplayFilename = replayFilename;
        return config;
    }

    public static CombatModeConfig GetConfig(SimReplay.SimReplayData replay)
    {
        var party = replay.Input.PlayerInput;
        var config = new CombatModeConfig();
        // Talents are recorded with the siege input, so any other replay gets an empty list.
        config.Player.Talents = replay.Input.Siege?.PlayerTalents.ConvertAll(talent => new UserTalent(talent)) ?? [];
        config.Player.SetMercenaries(
            party.Mercenaries.ConvertAll(UserMercenary.GetMercenaryFromSim),
            party.SupportMerc is { } support ? UserMercenary.GetMercenaryFromSim(support) : null,
            supportTalismans: null);
        return config;
    }

    /// <summary>
    /// The replay must contain a siege input; CreatePlaybackConfig checks that before it calls
    /// this.
    /// </summary>
    public static CombatModeConfig GetSiegeConfig(SimReplay.SimReplayData replay, int castleLevel)
    {
        var config = CombatModeConfig.CreateSiegeV3Config("", GetConfig(replay).Player, replay.Input.Siege!);
        config.ApplyCastleLevel(castleLevel);
        return config;
    }
}
