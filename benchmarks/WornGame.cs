using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Simulation;
using Brask.Tests;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Benchmarks;

/// <summary>The whole game without a window, on a server of its own, with a veteran in the hub.</summary>
internal sealed class WornGame : IDisposable
{
    private const int FastFrames = 600;
    private const int MaxFrames = 30_000;

    /// <summary>They stay until something happens that no preview brings about.</summary>
    private static readonly HashSet<string> endlessScreens =
    [
        "OldCastleView", "TimedSiegeOpponent", "Downloading", "PretendedVideo", "SiegeSearch", "LevelUp", "UnlockedRoom", "ExperienceGain", "CurrencyGain",
        "LoadingGeneric", "LoadingServer", "LoadingDesync", "LoadingPurchase", "LoadingModeChange", "LoadingBattle",
    ];

    private readonly EngineHost host = EngineHost.Headless();
    private readonly GameServer server = GameServer.Start(new() { NewPlayers = PlayerPreset.Veteran });
    private int hubEntries;

    public WornGame()
    {
        ScreenBoot.CreateBootObject();
        ClientManager.ContentNetworkURI = server.Address;
        Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
        Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_GAME_MODE_READY, mode => hubEntries += mode is GameModeType.HubMode ? 1 : 0);
        EnterHub(() => Scenes.Load(VimoBoot.SCENE));
    }

    private static BattleManager Battles => ServiceLocator.Require<BattleManager>();

    private static CombatGameManager? Battle => CombatGameManager.Instance;

    private static List<string> PartyIds => ServiceLocator.Require<PartyManager>().MainParty;

    public void Dispose()
    {
        host.Dispose();
        server.Dispose();
    }

    public void SignOut() => EnterHub(ClientManager.Instance!.SwitchAccount);

    public void Fail() => EnterHub(() =>
    {
        ClientErrorManager.HandleFatalError("ID_ERROR_CONNECTION_FAILED");
        Until(() => Scenes.All<AlertController>().Count > 0, "the alert");
        Wait(60);
        Click("Continue");
    });

    public void FightAllKinds()
    {
        Rest();
        foreach (var end in (SimSystem.ResultTypes[])[SimSystem.ResultTypes.WIN, SimSystem.ResultTypes.LOSS, SimSystem.ResultTypes.RETREAT])
            Fight(end, () => CombatGameManager.LoadBattleLevel(ServiceLocator.Require<IGamedataProvider>().Gamedata!.ChapterLevels.FindByPK("campaign_hard_ch1_3")));
        FightInTower();
        FightSiege();
        FightInArena();
    }

    /// <summary>Opens every screen that opens alone.</summary>
    public void VisitScreens()
    {
        Rest();
        foreach (var screen in PreviewScreen.All.Values.Where(screen => !endlessScreens.Contains(screen.Name)))
        {
            screen.Open();
            Wait(60);
            Until(() => !ScreenState.IsLoading, screen.Name);
            CloseWindows();
            HubMode.ShowHubMode(new());
            Wait(30);
        }
    }

    /// <summary>Gives what so many battles and searches in a row need.</summary>
    private void Rest()
    {
        server.Run(call =>
        {
            var player = call.GetPlayer(ServiceLocator.Require<IUserProvider>().User!.Id!);
            using var scope = player.UseAsRecordOwner();
            player.Grant([new("pve_energy_refill", 1), new("pvp_energy_refill", 1), new("pod_keys", 5)]);
            new AttackTalents(player).Restore(Const.ESPIONAGE_PK_ID);
            PartyIds.ForEach(new ColiseumRests(player).Restore);
            PartyIds.ForEach(id => new TowerRests(player).Restore(id));
        });
        // The tower's state reaches the client only with a fetch.
        Request<string>(done => ServiceLocator.Require<PODManager>().GetActivePOD(error => done(error, "")));
    }

    private void FightInTower()
    {
        var tower = ServiceLocator.Require<PODManager>();
        Fight(SimSystem.ResultTypes.LOSS, () => CombatGameManager.LoadBattleLevel(tower.GetCurrentLevel(), tower));
    }

    private void FightSiege()
    {
        Request<Siege>(done => ServiceLocator.Require<SiegeManager>().RegisterPartyAndGetOpponent(PartyIds, [], done));
        var payload = new StartSiegeBattlePayload(PartyIds, ["maingate", "kitchen", "drawbridge", "keep"]);
        var start = Request<StartBattleResponse<StartSiegeResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.SIEGE, payload, done));
        Fight(SimSystem.ResultTypes.LOSS, () => BattleManager.OnStartSiegeBattle(start, payload));
    }

    private void FightInArena()
    {
        var coliseums = ServiceLocator.Require<ColiseumManager>();
        string id = Request<List<Coliseum>>(coliseums.GetAllColiseums).Find(ring => ring.GameDataId == "lantern_ring" && coliseums.IsColiseumAvailable(ring.Id))!.Id;
        Request<string>(done => coliseums.FindOpponents(id, PartyIds, error => done(error, id)));
        var opponent = coliseums.UserColiseum.Progress[id].Opponents[0];
        var payload = new StartColiseumPayload(PartyIds, id, opponent.OpponentId);
        var start = Request<StartBattleResponse<StartColiseumResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.COLISEUM_APVP, payload, done));
        var input = new ColiseumInput { ColiseumId = id, OpponentId = opponent.OpponentId, OpponentMercenaries = [.. opponent.Mercenaries.Values] };
        Fight(SimSystem.ResultTypes.WIN, () => BattleManager.OnStartColiseumBattle(start.BattleId, PartyIds, 3, input, start.Payload!.Seed, null));
    }

    /// <summary>Clicks the newest control of that name or text, if there is one.</summary>
    private static void Click(string name)
    {
        if (Scenes.All<Control>().FindLast(control => control.Object.Name == name || control.GetInChildren<Label>()?.Text == name) is { } button)
            InputFeed.Click(ScreenState.CenterOf(button.Object));
    }

    private T Request<T>(Action<Action<ResponseError?, T?>> request)
    {
        (ResponseError? Error, T? Result)? answer = null;
        request((error, result) => answer = (error, result));
        Until(() => answer != null, "an answer");
        return answer!.Value.Result ?? throw new InvalidOperationException($"{answer.Value.Error}");
    }

    private void Fight(SimSystem.ResultTypes end, Action start)
    {
        start();
        Until(() => Battle is { HasSim: true, GameState: CombatGameManager.GameStates.RUNNING }, "the battle", SkipDialogue);
        Battle!.SetAutoControls(SimSystem.AutoControlStates.FULL);
        Wait(300);
        if (end == SimSystem.ResultTypes.RETREAT)
            Battle.ForfeitMatch();
        else
            Battle.AddSimSystemCommand(new SimCommand_EndMatch(Battle.Sim.TotalTicks, end == SimSystem.ResultTypes.WIN, isUserCommand: true));
        EnterHub(() => { }, () =>
        {
            SkipDialogue();
            if (Scenes.All<CombatHudResultsController>().Count > 0)
                Click("_ContinueButton");
            Click("Continue");
        });

        static void SkipDialogue()
        {
            if (Scenes.All<DialogController>().Count > 0)
                Click("Skip");
        }
    }

    private void EnterHub(Action start, Action? meanwhile = null)
    {
        int before = hubEntries;
        start();
        Until(() => hubEntries > before, "the hub", meanwhile);
        Wait(300);
        CloseWindows();
    }

    private void CloseWindows()
    {
        while (WindowsManager.Instance!.GetTopWindowConfig()?.winController is { } front and not HubUIController)
        {
            front.Close();
            Wait(60);
        }
    }

    private void Wait(int frames) => HubRun.Settle(host, frames);

    private void Until(Func<bool> condition, string what, Action? meanwhile = null)
    {
        for (int frames = 0; !condition(); frames++)
        {
            if (frames > MaxFrames)
                throw new TimeoutException($"Waited for {what}.\n{ScreenState.Describe()}");
            meanwhile?.Invoke();
            host.Frame();
            // The server and other threads need time too.
            if (frames > FastFrames)
                Thread.Sleep(1);
        }
    }
}
