/*
 * Plays back a recorded battle: the last one fought, one from a file, or one from the server's
 * list. _replayIsServer says which source the start button uses: the loaded _serverReplayData, or
 * the file named in _replayFilename. Picking from the server's list loads the replay at once if
 * its client and data versions match; otherwise a confirmation screen comes first. All ways of
 * starting meet in StartReplay, which turns the replay into a battle configuration.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The replay panel: the last battle, a file, or what the server keeps.
public sealed partial class DebugGameSetupMenu
{
    /// <summary>
    /// Kept as text because it is compared with the version text in a replay and is also the first
    /// value of the changelist filter.
    /// </summary>
    private static readonly string clientVersion = $"{BuildInfo.CL}";

    private string _replayFilename = "";
    private bool _replayIsServer;
    private SimReplay.SimReplayData? _serverReplayData;
    private List<Replay> _serverReplays = [];
    /// <summary>
    /// The replay waiting for an answer on the confirmation screen. DrawServerReplay sets it before
    /// opening that screen, which relies on it not being null.
    /// </summary>
    private Replay? _confirmedReplay;
    private string _replayFilter = "";
    /// <summary>
    /// Starts as this build's own version, so replays of other builds stay hidden until the field
    /// is changed. An empty filter shows them all.
    /// </summary>
    private string _clFilter = clientVersion;

    private static string DataVersion => GamedataManager.Instance?.Version ?? "";

    private void DrawReplay()
    {
        DrawTitle("Replay", X, Y16, Red);
        // The null-forgiving operator below relies on a disabled start button not reporting a
        // click.
        if (DrawStartButton("Replay Last Battle", enabled: BattleBench.LastReplay != null))
            StartReplay(BattleBench.LastReplay!);
        using (Row())
        {
            DrawTitle("Replay file", X4, Y16, Rose);
            string typed = DrawField(_replayFilename, X - X4, Y16);
            // Typing a name switches back to a file and drops the loaded server replay. The
            // comparison matters: a picked server replay shows its name in this same field, and an
            // unconditional assignment would discard it at the next drawing.
            if (typed != _replayFilename)
                (_replayFilename, _replayIsServer, _serverReplayData) = (typed, false, null);
        }
        if (DrawButton("Pick server replay", X, Y16, Red))
        {
            OpenSubScreen(OptionsMode.SERVER_REPLAY_OPTIONS);
            RefreshServerReplays();
        }
        // The file is read only after a click, since && stops before LoadReplay otherwise. If
        // loading gives null, nothing starts.
        if (DrawStartButton("Start Replay", enabled: _replayIsServer ? _serverReplayData != null : _replayFilename != "")
            && (_replayIsServer ? _serverReplayData : SimReplay.LoadReplay(_replayFilename)) is { } replay)
        {
            StartReplay(replay);
        }
    }

    private void StartReplay(SimReplay.SimReplayData replay)
    {
        // Only a file's name is remembered; with a server replay chosen, the stored name is
        // emptied.
        Prefs.SetText(BenchPrefs.REPLAY_FILE, _replayIsServer ? "" : _replayFilename);
        var config = BattleReplayController.CreatePlaybackConfig(replay, _replayFilename);
        // The menu's scene is used for sieges only; other replays keep the scene that their
        // configuration came with.
        if (replay.Input.Siege != null)
            config.SceneName = _sceneName;
        StartBattle(config);
    }

    private void DrawServerReplaySelect()
    {
        using (Row())
        {
            DrawTitle("Filter", X8, Y16, White);
            _replayFilter = DrawField(_replayFilter, 3 * X8, Y16);
            DrawTitle("Changelist", X8, Y16, White);
            _clFilter = DrawField(_clFilter, 3 * X8, Y16);
        }
        if (DrawButton("Refresh", X, Y12, Magenta))
            RefreshServerReplays();
        using (Scroll(ref _optionscroll, X, Y - Y16 - (2 * Y12)))
        {
            if (DrawButton("<None>", X - X24, Y12, Cyan))
            {
                ForgetReplay();
                CloseSubScreen();
            }
            // The changelist match is case-sensitive, the file name match is not.
            foreach (var replay in _serverReplays.FindAll(replay => replay.clientVersion.Contains(_clFilter)
                && replay.filename.Contains(_replayFilter, StringComparison.OrdinalIgnoreCase)))
            {
                DrawServerReplay(replay);
            }
        }
        DrawBackButton(X, Y12);
    }

    private void DrawServerReplay(Replay replay)
    {
        using var row = Row();
        bool clientMatches = replay.clientVersion == clientVersion, dataMatches = replay.gameDataVersion == DataVersion;
        // The click is kept until both version titles are drawn, so the row is complete before the
        // screen changes.
        bool isPicked = DrawButton(replay.filename, X2, Y12, Cyan);
        DrawTitle(clientMatches ? "Client matches" : $"Client {replay.clientVersion} required", X4, Y12, clientMatches ? Green : Red);
        DrawTitle(dataMatches ? "Data matches" : $"Data {replay.gameDataVersion} required", X4 - X24, Y12, dataMatches ? Green : Red);
        if (!isPicked)
            return;
        _confirmedReplay = replay;
        // Both versions must be exactly equal to load without a question; one mismatch is enough
        // to ask.
        if (clientMatches && dataMatches)
            LoadReplayData(replay);
        else
            OpenSubScreen(OptionsMode.REPLAY_SYNC_OPTIONS);
    }

    private void DrawReplaySyncSelect()
    {
        DrawTitle("Replay doesn't match current version! Are you sure you want to load it?", X, Y8, Yellow);
        DrawTitle("It's likely to have errors and not be a true playback of the original events.", X, Y8, Yellow);
        using var row = Row();
        if (DrawButton("OK", X4, Y12, Red))
            LoadReplayData(_confirmedReplay!);
        if (!DrawButton("I'm not crazy, cancel", X2, Y12, Green))
            return;
        // Cancelling also forgets a replay chosen earlier, then returns to the server list instead
        // of closing it.
        ForgetReplay();
        OpenSubScreen(OptionsMode.SERVER_REPLAY_OPTIONS);
    }

    private void ForgetReplay() => (_serverReplayData, _replayIsServer, _replayFilename) = (null, false, "");

    /// <summary>The bench has a server only when it was started with --online.</summary>
    private void RefreshServerReplays()
    {
        // The range asked for ends one day, 86,400 seconds, after the current time, so replays
        // stamped slightly ahead of this clock are still found.
        double tomorrow = ServiceLocator.Require<ITimeProvider>().GetUTCTime() + 86_400;
        // Without a ReplayService no request is made. The answer comes through the callback, and
        // one without a list keeps the replays already shown.
        ServiceLocator.Get<ReplayService>()?.GetByTimeRange("0", $"{(long)tomorrow}", (_, found) => _serverReplays = found?.ReplayList ?? _serverReplays);
    }

    /// <summary>A damaged replay leaves the choice as it was.</summary>
    private void LoadReplayData(Replay replay)
    {
        // The three fields change together, because the flag decides how the other two are read.
        // The screen closes whether or not the replay could be parsed.
        if (SimReplay.ParseReplay(replay) is { } loaded)
            (_serverReplayData, _replayIsServer, _replayFilename) = (loaded, true, replay.filename);
        CloseSubScreen();
    }
}
