/*
 * Drives the real client from code, against a server in the same process, and keeps game state
 * from one call to the next. The constructor signs in as a guest and returns once the hub is
 * there; the public methods then fight, visit screens, fail or sign out, and end in the hub again.
 * All waiting goes through Until, which draws frames until a condition holds. EnterHub, Request
 * and Wait build on it, so the calls look synchronous although the game answers over many frames.
 */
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

/// <summary>The whole game on a server of its own, with a veteran in the hub. Its clock runs much faster than a real one.</summary>
internal sealed class WornGame : IDisposable
{
    /// <summary>
    /// A limit in frames, not in time. With the long step of 0.25 s it allows about 7,500 s of game
    /// time for one wait.
    /// </summary>
    private const int MaxFrames = 30_000;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("sarvik-worn-");
    private readonly EngineHost host;
    /// <summary>
    /// Field initializers run before the constructor's body, so the server has its address by the
    /// time the client is told of it.
    /// </summary>
    private readonly GameServer server = GameServer.Start(new() { NewPlayers = PlayerPreset.Veteran });
    /// <summary>
    /// A count rather than a flag: EnterHub compares it with an earlier value, and so can tell a
    /// new entry from the hub it was already in.
    /// </summary>
    private int hubEntries;

    public WornGame(bool hasWindow)
    {
        // A small window is soon drawn.
        host = hasWindow ? EngineHost.Open(new() { Title = "worn", Folder = folder.FullName, Width = 640, Height = 360 }) : EngineHost.Headless(folder.FullName);
        ScreenBoot.CreateBootObject();
        // The address and the two answers below must be set before the first scene loads. They
        // stand for what a player would enter on the consent and login screens.
        ClientManager.ContentNetworkURI = server.Address;
        Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
        Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
        // Registered before the scene loads, or the first entry would be missed and the
        // constructor would wait in vain.
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_GAME_MODE_READY, mode => hubEntries += mode is GameModeType.HubMode ? 1 : 0);
        EnterHub(() => Scenes.Load(VimoBoot.SCENE));
    }

    private static BattleManager Battles => ServiceLocator.Require<BattleManager>();

    private static CombatGameManager? Battle => CombatGameManager.Instance;

    /// <summary>
    /// Without a client the comparison with null gives false, so a game that is still starting
    /// counts as not waiting for the server.
    /// </summary>
    private static bool IsServerAsked => ClientManager.Instance?.Client?.GetPendingRequests().Length > 0;

    private static List<string> PartyIds => ServiceLocator.Require<PartyManager>().MainParty;

    public void Dispose()
    {
        // The host ends first, while its server still answers, and the folder that it works in
        // goes last.
        host.Dispose();
        server.Dispose();
        folder.Delete(recursive: true);
    }

    public void SignOut() => EnterHub(ClientManager.Instance!.SwitchAccount);

    /// <summary>
    /// The whole way through the alert is the start action, so EnterHub has read its count before
    /// the error is raised and sees the entry that follows the click.
    /// </summary>
    public void Fail() => EnterHub(() =>
    {
        ClientErrorManager.HandleFatalError("ID_ERROR_CONNECTION_FAILED");
        Until(() => Scenes.All<AlertController>().Count > 0, "the alert");
        // A control that has only just come beneath the resting pointer takes no press.
        Wait(2);
        Click("Continue");
    });

    public void FightAllKinds()
    {
        // Energy, keys and rested heroes are needed up front, because the battles below follow
        // each other without a pause.
        Rest();
        foreach (var end in (SimSystem.ResultTypes[])[SimSystem.ResultTypes.WIN, SimSystem.ResultTypes.LOSS, SimSystem.ResultTypes.RETREAT])
            Fight(end, () => CombatGameManager.LoadBattleLevel(ServiceLocator.Require<IGamedataProvider>().Gamedata!.ChapterLevels.FindByPK("campaign_hard_ch1_3")));
        FightInTower();
        FightSiege();
        FightInArena();
    }

    /// <summary>Opens every screen that opens alone, and closes it as the game or the player would.</summary>
    public void VisitScreens()
    {
        Rest();
        foreach (var screen in PreviewScreen.All.Values)
        {
            screen.Open();
            Wait(1);
            // These are loading views themselves.
            if (screen.Name.Contains("loading", StringComparison.OrdinalIgnoreCase))
            {
                WindowsManager.HideAllLoading();
                WindowsManager.CloseAllOnLayer(UILayer.LOADING);
            }
            // Loading must be over before the notices are looked for, and the notices must be gone
            // before the windows are closed.
            Until(() => !ScreenState.IsLoading, screen.Name);
            Until(() => Scenes.All<BaseNotifier>().Count == 0, "the notices", () =>
            {
                // The samples stop the game's time for their pictures.
                Clock.Scale = 1;
                Click("Continue");
            });
            CloseWindows();
            WindowsManager.CloseAllOnLayer(UILayer.DIALOGUE);
            // A sample may have left the hub's mode, so each round goes back to it before the next
            // screen opens.
            HubMode.ShowHubMode(new());
            // The samples of battles hide it.
            ServiceLocator.Require<OverlayController>().Object.Active = true;
            Wait(0.5);
        }
    }

    /// <summary>Gives what so many battles and searches in a row need.</summary>
    private void Rest()
    {
        // Changes the player's record directly on the server, without the client's requests.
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
        // The siege needs its opponent before it can start. The battle then opens with the
        // server's answer and the same payload that was sent.
        Request<Siege>(done => ServiceLocator.Require<SiegeManager>().RegisterPartyAndGetOpponent(PartyIds, [], done));
        var payload = new StartSiegeBattlePayload(PartyIds, ["maingate", "kitchen", "drawbridge", "keep"]);
        var start = Request<StartBattleResponse<StartSiegeResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.SIEGE, payload, done));
        Fight(SimSystem.ResultTypes.LOSS, () => BattleManager.OnStartSiegeBattle(start, payload));
    }

    private void FightInArena()
    {
        var coliseums = ServiceLocator.Require<ColiseumManager>();
        string id = Request<List<Coliseum>>(coliseums.GetAllColiseums).Find(ring => ring.GameDataId == "lantern_ring" && coliseums.IsColiseumAvailable(ring.Id))!.Id;
        // The callback reports only an error, so the id is passed on as the result, because
        // Request takes null for a failure.
        Request<string>(done => coliseums.FindOpponents(id, PartyIds, error => done(error, id)));
        // The opponents are read from the manager's state, which is why the search above has to be
        // answered first.
        var opponent = coliseums.UserColiseum.Progress[id].Opponents[0];
        var payload = new StartColiseumPayload(PartyIds, id, opponent.OpponentId);
        var start = Request<StartBattleResponse<StartColiseumResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.COLISEUM_APVP, payload, done));
        var input = new ColiseumInput { ColiseumId = id, OpponentId = opponent.OpponentId, OpponentMercenaries = [.. opponent.Mercenaries.Values] };
        Fight(SimSystem.ResultTypes.WIN, () => BattleManager.OnStartColiseumBattle(start.BattleId, PartyIds, 3, input, start.Payload!.Seed, null));
    }

    /// <summary>Clicks the newest control of that name or text, if there is one.</summary>
    private static void Click(string name)
    {
        // If nothing matches, nothing happens. That lets callers try a click before every frame
        // while they wait for a button to appear.
        if (Scenes.All<Control>().FindLast(control => control.Object.Name == name || control.GetInChildren<Label>()?.Text == name) is { } button)
            InputFeed.Click(ScreenState.CenterOf(button.Object));
    }

    /// <summary>
    /// Turns a callback into a return value by drawing frames until the callback has run. A null
    /// result throws with the error as its text.
    /// </summary>
    private T Request<T>(Action<Action<ResponseError?, T?>> request)
    {
        (ResponseError? Error, T? Result)? answer = null;
        request((error, result) => answer = (error, result));
        // The whole tuple is nullable, so even an answer whose error and result are both null ends
        // the wait.
        Until(() => answer != null, "an answer");
        return answer!.Value.Result ?? throw new InvalidOperationException($"{answer.Value.Error}");
    }

    /// <summary>
    /// Starts a battle, lets it play itself for a while, ends it in the wanted way and clicks
    /// through the results back to the hub.
    /// </summary>
    private void Fight(SimSystem.ResultTypes end, Action start)
    {
        start();
        // The simulation must exist and be running before it can take the commands below.
        // Dialogues are skipped meanwhile, as they can hold up the start.
        Until(() => Battle is { HasSim: true, GameState: CombatGameManager.GameStates.RUNNING }, "the battle", SkipDialogue);
        Battle!.SetAutoControls(SimSystem.AutoControlStates.FULL);
        Wait(5);
        // A retreat takes the forfeit path. A win and a loss share one command and differ only in
        // its flag.
        if (end == SimSystem.ResultTypes.RETREAT)
            Battle.ForfeitMatch();
        else
            Battle.AddSimSystemCommand(new SimCommand_EndMatch(Battle.Sim.TotalTicks, end == SimSystem.ResultTypes.WIN, isUserCommand: true));
        // There is nothing left to start, since the end is already under way. No frame is drawn in
        // between, so the count is read in time.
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
        // Read before the start action, which may draw frames itself and reach the hub before it
        // returns.
        int before = hubEntries;
        start();
        Until(() => hubEntries > before, "the hub", meanwhile);
        Wait(5);
        CloseWindows();
    }

    private void CloseWindows()
    {
        // Works from the top down, and stops at the hub's own window or when none is left. The
        // pause lets a closed window leave the stack before the next look.
        while (WindowsManager.Instance!.GetTopWindowConfig()?.winController is { } front and not HubUIController)
        {
            front.Close();
            Wait(1);
        }
    }

    private void Wait(double seconds)
    {
        for (double end = Clock.RealNow + seconds; Clock.RealNow < end;)
            Frame();
        // The time alone isn't enough: an answer still on its way could change the game under the
        // next step.
        Until(() => !IsServerAsked, "the server");
    }

    private void Until(Func<bool> condition, string what, Action? meanwhile = null)
    {
        // The condition is checked first, so no frame is drawn if it already holds. The optional
        // action runs before each frame, and so must bear being repeated.
        for (int frames = 0; !condition(); frames++)
        {
            if (frames > MaxFrames)
                throw new TimeoutException($"Waited for {what}.\n{ScreenState.Describe()}");
            meanwhile?.Invoke();
            Frame();
            // The server and other threads need time too.
            Thread.Sleep(1);
        }
    }

    /// <summary>Long frames hurry through the animations. But a request mustn't time out.</summary>
    private void Frame() => host.Frame(IsServerAsked ? 1.0 / 60 : 0.25);
}
