using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using static Brask.Simulation.SimSystem;

namespace Brask.Gameplay.Combat;

// What "Start" does on every screen that leads to a level. BattleManager.OnStartBattle goes on when the server has agreed.
public sealed partial class CombatGameManager
{
    /// <summary>After a fatal error there is no player until he is signed in again.</summary>
    private static bool IsRestarting => ClientErrorManager.FatalErrorActive || ServiceLocator.Require<IUserProvider>().User == null;

    /// <summary>Ends a running battle, checks the party, plays the level's intro dialogue and asks the server to start it.</summary>
    /// <param name="levelData">Null returns to the hub.</param>
    /// <param name="partyProvider">Null takes the player's own party.</param>
    /// <param name="OnErrorLoadingLevel">Called for every refusal.</param>
    public static void LoadBattleLevel(
        ChapterLevelData? levelData,
        IPartyProvider? partyProvider = null,
        string? supportId = null,
        Action? OnErrorLoadingLevel = null,
        Action? OnBattleStarted = null)
    {
        Instance?.Cleanup(changeMode: levelData == null);
        if (levelData == null
            || UICampaignHelper.PrepareForBattle(levelData) is not { } levelInput
            || FindValidPartyIds(partyProvider ?? ServiceLocator.Require<PartyManager>(), levelData.MaxMercs) is not { } partyIds)
        {
            OnErrorLoadingLevel?.Invoke();
            return;
        }

        // Only full auto begins a battle without the player: it costs keys, and he may be away.
        bool waitsForPlayer = SettingsManager.Instance?.Settings.ControlType != AutoControlStates.FULL;
        if (levelData.IntroDialogue == "")
            RequestStart();
        else
            DialogManager.PlayDialogue(levelData.IntroDialogue, RequestStart, loadEmptyScene: true, waitsForPlayer);

        void RequestStart()
        {
            // A fatal error closes the dialogue, which also ends it.
            if (IsRestarting)
            {
                OnErrorLoadingLevel?.Invoke();
                return;
            }
            // Whoever could still change the party could start a second battle.
            var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
            ServiceLocator.Require<BattleManager>().StartBattle<StartCampaignPayload, StartCampaignResponsePayload>(
                BattleManager.ConvertStringToCombatModeTypes(levelData.GameMode),
                new StartCampaignPayload(partyIds, levelInput, supportId),
                (error, response) =>
                {
                    loading.Dispose();
                    if (error != null || response == null)
                    {
                        OnErrorLoadingLevel?.Invoke();
                        LeaveEmptyScene(levelData);
                        return;
                    }
                    OnBattleStarted?.Invoke();
                    BattleManager.OnStartBattle(response, partyIds, levelData, levelInput, supportId);
                });
        }
    }

    /// <summary>The intro dialogue has left the screen that the player came from.</summary>
    private static void LeaveEmptyScene(ChapterLevelData level)
    {
        if (!IsRestarting && GameModeManager.Instance is { CurrentModeType: GameModeManager.GameModeType.TransitionMode } modes)
            modes.SetMode(GameModeManager.GameModeType.HubMode, new HubMode.HubModeConfig
            {
                LevelID = level.ID,
                Difficulty = level.Difficulty,
                CombatModeType = BattleManager.ConvertStringToCombatModeTypes(level.GameMode),
            });
    }

    private static List<string>? FindValidPartyIds(IPartyProvider provider, int maxMercs)
    {
        if (!provider.IsPartyValid(out string message))
        {
            GlobalCalloutsController.ShowCallout(Texts.Localize(message));
            return null;
        }

        // Training begins without a look at the party, which may be an empty one that was chosen for another level.
        var party = provider.GetCurrentParty(includeEmpty: false);
        if (party.Count == 0)
            party = ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false);
        return [.. party.Take(maxMercs).Select(hero => hero!.ID)];
    }
}
