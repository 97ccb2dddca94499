using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The form in which a player founds a clan, and in which its leaders change it.</summary>
public sealed partial class GuildEditInfoController : SarvikWindowController
{
    public enum Mode
    {
        CREATE = 0,
        EDIT = 1,
    }

    /// <summary>What the form says. Compared by value.</summary>
    public sealed record InfoConfig
    {
        public string Name = "";
        public string Description = "";
        public string Tag = "";
        public GuildTypes GuildType;
        public int RequiredLevel = 1;
        public GuildBannerController.Config BannerConfig = new();
        public string Region = "INTL";
    }

    [Stored] private ButtonBaseController _ButtonApply = null!;
    [Stored] private TextInputController _GuildName = null!;
    [Stored] private TextInputController _GuildTag = null!;
    [Stored] private TextValidationController _GuildNameValidation = null!;
    [Stored] private TextValidationController _GuildTagValidation = null!;
    [Stored] private TextInputController _GuildDescription = null!;
    [Stored] private ArrowListSelectorController _GuildType = null!;
    [Stored] private ArrowNumberSelectorController _RequiredCastleLevel = null!;
    [Stored] private Label _GuildLocation = null!;
    [Stored] private Label _BannerChangeCost = null!;
    [Stored] private GuildBannerEditController _BannerEditor = null!;
    [Stored] private List<SceneObject> _DisableInEditMode = [];

    /// <summary>Takes the place of the fields for name and tag, which never change.</summary>
    [Stored] private SceneObject _FixedNames = null!;

    /// <summary>Show the name, as it will stand on the banner.</summary>
    [Stored] private List<Label> _NameTexts = [];
    [Stored] private List<Label> _TagTexts = [];

    private int _cost;
    private InfoConfig? _originalConfig;
    private InfoConfig? _currentConfig;

    /// <summary>What the form said when it opened.</summary>
    private InfoConfig? openedConfig;

    private Mode _currentMode;

    /// <summary>Another banner was chosen and not confirmed yet, so the form asks before it saves, also when the old one is back.</summary>
    private bool _wasChanged;

    /// <summary>While the server founds the clan, the form waits for its answer.</summary>
    private bool isFounding;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    private int BannerChangeCost => Gamedata.Constants.GetIntConstant(Const.DATA_GUILD_BANNER_CHANGE_COST, 20);

    private GameCurrency.Type Currency => _currentMode == Mode.CREATE ? GameCurrency.Type.Soft : GameCurrency.Type.Premium;

    [SampleScreen(Player = "AfterTutorial")]
    public static void FoundClan() => WindowsManager.Open(Const.GUILD_EDIT_INFO_SCREEN_PREFAB, UILayer.POPUP);

    [SampleScreen(Player = "Veteran")]
    public static void EditClan() =>
        WindowsManager.Open<GuildEditInfoController>(Const.GUILD_EDIT_INFO_SCREEN_PREFAB, UILayer.POPUP)?.Init(Clan.CurrentGuild!);

    /// <summary>Founds a clan.</summary>
    public void Init()
    {
        _currentMode = Mode.CREATE;
        _currentConfig = new() { BannerConfig = GuildBannerController.GetDefaultBannerConfig() };
        _cost = Gamedata.Constants.GetIntConstant(Const.DATA_GUILD_CREATE_COST, 2000);
        SetDefaultView();
    }

    public void Init(Guild guild)
    {
        _currentMode = Mode.EDIT;
        _originalConfig = _currentConfig = new()
        {
            Name = guild.Name,
            Description = guild.Message,
            Tag = guild.Tag,
            GuildType = guild.GuildType,
            RequiredLevel = Math.Max(1, guild.MinCastleLevel),
            BannerConfig = GuildBannerController.GetBannerConfigFromGuild(guild),
            Region = guild.Region,
        };
        SetDefaultView();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Title, LocalizeText($"ID_HEADER_GUILD_INFO_{_currentMode}"));
    }

    /// <summary>Asks before anything that the player has written or chosen is lost.</summary>
    public override void OnBackButton()
    {
        if (IsClosing)
            return;
        if (ReadForm() != openedConfig)
        {
            Alert.AskToLeave("ID_CLAN_CHANGES_NOT_SAVED_TITLE", "ID_CLAN_CHANGES_NOT_SAVED_TEXT", "ID_BUTTON_GO_BACK", "ID_BUTTON_DISCARD", base.OnBackButton);
            return;
        }

        // Whoever leaves needn't be told that the name is still missing.
        GlobalCalloutsController.CurrentCallout?.CompleteCallout();
        base.OnBackButton();
    }

    [Handler]
    public void OnBrowseLocation() =>
        WindowsManager.Open<LocationSelectionController>(Const.SELECT_LOCATION_POPUP_PREFAB, UILayer.POPUP)?.Init(OnLocationSelected, anyOption: false);

    public void OnLocationSelected(LocalizationData? location)
    {
        _currentConfig = _currentConfig! with { Region = location?.ID ?? "" };
        UpdateLocation();
    }

    /// <summary>A new banner costs something.</summary>
    public void OnBannerChanged()
    {
        if (_currentMode != Mode.EDIT)
            return;
        bool isNew = _BannerEditor.GetCurrentBannerConfig() != _BannerEditor.GetOriginalBannerConfig();
        _cost = isNew ? BannerChangeCost : 0;
        _wasChanged |= isNew;
        SetCreateButton();
    }

    [Handler]
    public void OnClickApply()
    {
        _currentConfig = ReadForm();
        if (_currentMode == Mode.CREATE)
            OnClickCreate();
        else if (_wasChanged)
            Alert.AskToConfirm("ID_CHANGE_GUILD_ICON_TITLE_TEXT", "ID_CHANGE_GUILD_ICON_DESC_TEXT", "ID_BUTTON_CONFIRM", SaveBanner);
        else
            OnClickSave();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (_currentConfig == null)
            Init();
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, CloseIfOutdated);
    }

    /// <summary>Meanwhile another clan may have let the founder in, or his own may have sent the leader away.</summary>
    private void CloseIfOutdated()
    {
        bool isInClan = Clan.CurrentGuild != null;
        if (!isFounding && isInClan != (_currentMode == Mode.EDIT))
            Close();
    }
}
