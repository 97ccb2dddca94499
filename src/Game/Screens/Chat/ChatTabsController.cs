/*
 * Runs the chat window and keeps its tabs, title, input controls and the hint for players without
 * a clan in step with the chosen room. OnStart finds the controls, hands them to ChatController
 * and then starts the tab bar, whose choice arrives in OnButtonSelected. That method stores the
 * room in _currentChat and in MessagingManager, passes it on to ChatController and redraws what
 * depends on it. Clan events during the window's life update the hint again.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The chat, with a tab for each room.</summary>
public sealed class ChatTabsController : SarvikWindowController, IButtonBaseToggleGroupDelegate
{
    /// <summary>Its buttons stand in the order of <see cref="ChatType"/>.</summary>
    [Stored] private ButtonBaseToggleGroup _NavBar = null!;
    [Stored] private ChatController _ChatController = null!;
    [Stored] private SceneObject? _NoGuildGroup = null;
    [Stored] private ButtonBaseController? _FindGuildButton = null;

    /// <summary>Without one, that of the top bar is used.</summary>
    [Stored] private ChatControlsWidget? _ChatControlsWidget = null;
    /// <summary>
    /// OnStart reads this once, so a caller who wants another room must set it before then.
    /// </summary>
    [Stored] private ChatType _defaultChat = ChatType.Global;

    /// <summary>
    /// None matches no tab, so the first selection is not dropped as a repeat.
    /// </summary>
    private ChatType _currentChat = ChatType.None;

    private static MessagingManager Messaging => ServiceLocator.Require<MessagingManager>();

    private string GlobalChatHeader => LocalizeText("ID_HEADER_CHAT_GLOBAL");

    private string ClanChatHeader => LocalizeText("ID_HEADER_CHAT_GUILD");

    [SampleScreen(Player = "Veteran")]
    public static void GlobalChat() => WindowsManager.Open(Const.CHAT_SCREEN_PREFAB, UILayer.POPUP);

    [SampleScreen(Player = "Veteran")]
    public static void ClanChat() => WindowsManager.Open<ChatTabsController>(Const.CHAT_SCREEN_PREFAB, UILayer.POPUP)?._defaultChat = ChatType.Guild;

    public override void OnReturn()
    {
        base.OnReturn();
        ShowTitle();
        _ChatControlsWidget?.StartTyping();
    }

    public override void OnWindowIntroComplete()
    {
        base.OnWindowIntroComplete();
        _ChatControlsWidget?.StartTyping();
    }

    /// <summary>
    /// A tab's index is cast straight to ChatType, so an index outside the range of rooms has to be
    /// refused here.
    /// </summary>
    public bool ValidateSelection(int index, ButtonBaseController button) => index is >= (int)ChatType.Global and <= (int)ChatType.Event;

    public void OnButtonSelected(int index, ButtonBaseController button)
    {
        var room = (ChatType)index;
        if (room == _currentChat)
            return;
        // This comes before the calls below, since the title and the clan hint are both worked out
        // from _currentChat.
        _currentChat = Messaging.LastRoom = room;
        _ChatControlsWidget?.ToggleChannelButton(room == ChatType.Global);
        _ChatController.CurrentType = room;
        ShowTitle();
        UpdateNoGuildGroup();
    }

    [Handler]
    public void OnClickClans()
    {
        if (!new FeatureLink("Clans").TellIfLocked())
            WindowsManager.Open<IWindowConfigurable>(Const.GUILD_MAIN_SCREEN_PREFAB, UILayer.POPUP)?
                .Configure(new GuildMainController.Config { DefaultTab = GuildTabsController.TabName.ClanMain });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(GameEventsConstants.ON_GUILD_LOCAL_USER_KICKED, OnKicked);
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, UpdateNoGuildGroup);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The controls must be known before the tab bar starts, or the first selection would skip
        // its channel button.
        _ChatControlsWidget ??= _topBar.Live()?.GetWidgetInstance<ChatControlsWidget>(WidgetType.ChatControls);
        _ChatController.SetChatControls(_ChatControlsWidget);
        _ChatController.OnTypeChanged += StartTypingInRoom;
        // An unfinished draft wins over the default: if the player left a half-written line in the
        // clan's room, the window opens there again, even when _defaultChat is Global. With an
        // empty draft the default is taken.
        _NavBar.Init(this, (int)(Messaging.Drafts[Messaging.LastRoom] == "" ? _defaultChat : Messaging.LastRoom));
        for (int i = 0; i < _NavBar.ButtonCount; i++)
            _NavBar.SetButtonActive(i, i is (int)ChatType.Global or (int)ChatType.Guild);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_CHAT_CLICKED);
    }

    /// <summary>Another room was chosen, or this one has only now been joined.</summary>
    private void StartTypingInRoom()
    {
        // The first room is chosen before the intro ends; OnWindowIntroComplete starts the typing
        // in that case. A window on top must not lose the input to this one.
        if (IsIntroComplete && TopMostWindow)
            _ChatControlsWidget?.StartTyping();
    }

    private void ShowTitle() =>
        _topBar.Live()?.SetWidgetText(WidgetType.Title, _currentChat == ChatType.Guild ? ClanChatHeader : GlobalChatHeader);

    private void UpdateNoGuildGroup()
    {
        bool isMissing = _currentChat == ChatType.Guild && ServiceLocator.Require<GuildManager>().CurrentGuild == null;
        _NoGuildGroup.SafeSetActive(isMissing);
        // During a running battle the hint stays but its button is hidden. Without a
        // CombatGameManager the pattern does not match, so the button is shown.
        _FindGuildButton.SafeSetActive(isMissing && CombatGameManager.Instance is not { GameState: CombatGameManager.GameStates.RUNNING });
    }

    private void OnKicked()
    {
        GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_GUILD_YOU_HAVE_BEEN_KICKED"));
        UpdateNoGuildGroup();
    }
}
