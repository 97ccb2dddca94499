/*
 * Draws the launcher's views in immediate mode: a press takes effect within the same call that
 * draws its button. DrawSelector shows the nickname and below it either the settings or the
 * languages, as _locSettings decides. The server button raises ShowServerDropdown, and choosing a
 * server in the grid lowers it again. Start sets the addresses, saves the selections and then
 * boots the game.
 */
using System.Numerics;
using Brask.Client;
using Brask.Pellam;
using Engine;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The main view, the list of languages and the grid of servers.
public sealed partial class SelectorMenu
{
    /// <summary>
    /// At 1920 by 1080 a button is 384 wide and 64.8 high.
    /// </summary>
    private const float BUTTON_WIDTH_MOD = 0.2f;
    private const float BUTTON_HEIGHT_MOD = 0.06f;
    private const int SERVERS_PER_ROW = 4;

    private bool ShowServerDropdown;
    private bool _locSettings;
    private Vector2 _locScrollView;

    // The size of a button.
    private static float W => Screen.Width * BUTTON_WIDTH_MOD;

    private static float H => Screen.Height * BUTTON_HEIGHT_MOD;

    private void DrawSelector()
    {
        (DevGui.FontSize, DevGui.Align, DevGui.Markup) = ((int)(0.3f * H), Align.Center, true);
        DevGui.FlexibleSpace();
        DrawCentered(() =>
        {
            DrawLabel("Your Nick Name:", Screen.Width * 0.3f);
            _username = DrawField(_username, Screen.Width * 0.65f, H);
        });
        DrawLabel("\n", 0);
        if (_locSettings)
            DrawLanguages();
        else
            DrawSettings();
        DevGui.FlexibleSpace();
    }

    private void DrawSettings()
    {
        DrawCentered(DrawDataButtons);
        DrawCentered(DrawBootSwitches);
        // The or-assignment lets a press raise the flag but never clears it in the frames without
        // one. DrawServer clears it.
        DrawCentered(() => ShowServerDropdown |= DrawButton($"<size=30>{currentServer}</size>", W, H, ColorOf(currentServer)));
        DrawCentered(() => DrawLabel($"<size=40>{RichText.Quote(FormatServer(currentServer, " "))}</size>", 0));
        DrawCentered(() =>
        {
            // Boots with the server selected at this moment, including a choice made earlier in
            // the grid.
            if (DrawButton("SARVIK", 2 * W, 2 * H, Green))
                Start(GetServerURI(currentServer));
        });
        DrawLabel("", 0);
        string language = VimoBootParams.DebugLocale == "" ? LocalizationManager.Locale : VimoBootParams.DebugLocale;
        DrawCentered(() => _locSettings |= DrawButton("LANGUAGE : " + language, Screen.Width * 0.35f, H, White));
        DrawLabel("", 0);
        DrawCentered(DrawLocalAddress);
        DrawCentered(() => DrawLabel($"CL {BuildInfo.CL}", 0));
    }

    private static void DrawDataButtons()
    {
        if (DrawButton("CLEAR DLC FOLDER", W, H, White))
            ClearDLC();
        if (DrawButton("DEL\nData", W, H, White))
            DeleteData();
        // Flips the setting and passes on the new value in one expression, so the running value
        // and the saved one agree.
        if (DrawSwitch("FTE", W, H, VimoBootParams.FTEEnabled))
            SaveSwitch(FTE_ENABLED_PREF, VimoBootParams.FTEEnabled ^= true);
    }

    private static void DrawBootSwitches()
    {
        var quality = RenderProfileManager.gfxQualitySetting;
        // Steps to the next quality and from the last back to the first. This needs values that
        // count up from 0 without gaps, with NUM_SETTINGS behind them all.
        if (DrawButton($"GFX SETTINGS: {quality}", 0, H, White))
            RenderProfileManager.gfxQualitySetting = (RenderProfileManager.GFXQualitySetting)(((int)quality + 1) % (int)RenderProfileManager.GFXQualitySetting.NUM_SETTINGS);
        // A press flips the value, no press keeps it. Unlike the switch below, this one is not
        // saved here.
        ClientManager.EnableProxy ^= DrawSwitch("Use Proxy", W, H, ClientManager.EnableProxy);
        if (DrawSwitch("Secondary Download", W, H, VimoBootParams.SecondaryDownloadEnabled))
            SaveSwitch(SECONDARY_DL_ENABLED_PREF, VimoBootParams.SecondaryDownloadEnabled ^= true);
    }

    private void DrawLocalAddress()
    {
        // Kept for the comparison below, which catches typing and the reset by X alike.
        string before = ClientManager.Servers.LOCAL;
        DrawLabel("Local Address", Screen.Width * 0.25f);
        ClientManager.Servers.LOCAL = DrawField(before, Screen.Width * 0.6f, H);
        if (DrawButton("X", Screen.Width * 0.07f, H, White))
            ClientManager.ResetLocalAddress();
        if (ClientManager.Servers.LOCAL == before)
            return;
        Prefs.SetText(LOCAL_HOST_PREF, ClientManager.Servers.LOCAL);
        Prefs.Save();
        // Asks the server at the new address right after each change. The result is discarded, so
        // drawing doesn't wait for it.
        _ = GetServerInfo(SelectedServer.LOCAL, ClientManager.Servers.LOCAL);
    }

    private void DrawLanguages()
    {
        // The scroll position is passed by reference and kept in a field, since the view is drawn
        // anew each frame. Leaving the using block closes the area.
        using (Scroll(ref _locScrollView, Screen.Width, Screen.Height * 0.6f))
        {
            foreach (string language in LocalizationManager.language_abbr)
                DrawCentered(() =>
                {
                    if (DrawSwitch(language, W, H, language == VimoBootParams.DebugLocale))
                        VimoBootParams.DebugLocale = language;
                });
        }
        // This is drawn only while the flag is true, so a press can only turn it off.
        DrawCentered(() => _locSettings ^= DrawButton("BACK", W, H, White));
    }

    private void DrawServers()
    {
        (DevGui.Align, DevGui.Markup) = (Align.Center, true);
        var servers = Enum.GetValues<SelectedServer>();
        // The rows share the screen's height, but none gets more than a fifth of it. At 1080
        // pixels, 24 servers make six rows of 180, while 8 servers would get 540 each and are held
        // at 216.
        float height = Math.Min(Screen.Height / (servers.Length / (float)SERVERS_PER_ROW), Screen.Height * 0.2f);
        // Four lines have to fit into a button.
        DevGui.FontSize = Math.Min(DevGui.FontSize, height / 7);
        DevGui.FlexibleSpace();
        // The last row may hold fewer servers and is still centred.
        foreach (var row in servers.Chunk(SERVERS_PER_ROW))
            DrawCentered(() => Array.ForEach(row, server => DrawServer(server, height)));
        DevGui.FlexibleSpace();
    }

    private void DrawServer(SelectedServer server, float height)
    {
        // Green replaces only white. A selected server that hasn't answered or isn't supported
        // keeps its warning colour.
        var color = server == currentServer && ColorOf(server) == White ? Green : ColorOf(server);
        if (!DrawButton($"<color=red>{server}: </color>\n{RichText.Quote(FormatServer(server, "\n"))}", Screen.Width / 5f, height, color))
            return;
        currentServer = server;
        ClientManager.SetURI(GetServerURI(server));
        // Stored as the enum's number, so renumbering SelectedServer would change the meaning of
        // saved choices.
        Prefs.SetInt(SELECTED_SERVER_PREF, (int)server);
        Prefs.Save();
        ShowServerDropdown = false;
    }

    /// <summary>
    /// The answer is checked first: orange stands for none yet, yellow for a server that answered
    /// but isn't supported.
    /// </summary>
    private Color ColorOf(SelectedServer server) => !HasAnswered(server) ? Orange : ServerSupported(server) ? White : Yellow;

    private void Start(string address)
    {
        ClientManager.SetURI(address);
        // Each server also hands out the content, and the boot asks there for the game server's address.
        ClientManager.ContentNetworkURI = address;
        // Saving and both addresses come before StartSarvik, so that the boot already finds them.
        SaveCurrentSelections();
        StartSarvik();
    }

    private static void DrawLabel(string text, float width)
    {
        // The text colour is shared state of DevGui, so it is set for each label instead of
        // relying on what was drawn before.
        DevGui.Color = White;
        DevGui.Label(text, new(width, H));
    }

    private static void DrawCentered(Action draw)
    {
        DevGui.Row(new(Screen.Width, 0));
        DevGui.FlexibleSpace();
        // Runs at once, between two equal flexible spaces, so what the action changes is already
        // visible to the code after this call. The action has to end any group it opens, or the
        // End below would close the wrong one.
        draw();
        DevGui.FlexibleSpace();
        DevGui.End();
    }
}
