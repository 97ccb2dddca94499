/*
 * Fills the clan form from _currentConfig, reads it back as a new InfoConfig and sends it to the
 * server. SetDefaultView needs _currentConfig to be set; it prepares the fields and then keeps
 * what they hold in openedConfig. Creating checks the name, the tag and the coins, while saving
 * checks for changes and the price. Both build their record with MakeGuild and end in Finish on
 * success. They work from _currentConfig and don't call ReadForm themselves, so typed values count
 * only once they have been read into it.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

// Filling the form, reading it, and sending it.
public sealed partial class GuildEditInfoController
{
    private void SetDefaultView()
    {
        var (constants, config) = (Gamedata.Constants, _currentConfig!);
        bool isEdit = _currentMode == Mode.EDIT;
        SetTopBarConfig();
        SetUpNames(config);
        _GuildDescription.SetMaxText(constants.GetGuildDescriptionLength());
        _GuildDescription.SetTextType(TextInputController.TextType.InfoEdit);
        _GuildDescription.SetCurrentText(config.Description);
        _GuildDescription.RegisterOnValueChanged(OnDescriptionTyped);
        // The options stand in the order of the enum's values, and ReadForm casts the chosen index
        // back to GuildTypes. That works only while the values run from 0 without gaps.
        _GuildType.Init([.. Enum.GetNames<GuildTypes>().Select(name => LocalizeText("ID_GUILD_TYPE_" + name))], (int)config.GuildType);
        _RequiredCastleLevel.Init(1, Gamedata.PlayerExperience.GetMaxLevel(), config.RequiredLevel, null);
        _BannerEditor.Init(config.BannerConfig, OnBannerChanged);
        _BannerChangeCost.Object.Active = isEdit;
        _BannerChangeCost.Text = LocalizeText("ID_GUILD_BANNER_CHANGE_COST", GameCurrency.FormatWithIcon(GameCurrency.Type.Premium, BannerChangeCost));
        UIUtility.ToggleObjects(_DisableInEditMode, !isEdit);
        _FixedNames.Active = isEdit;
        UpdateLocation();
        SetCreateButton();
        // Has to come after the fields are filled, as it reads them back.
        openedConfig = ReadForm();
    }

    /// <summary>Tells why the field takes no more letters.</summary>
    private void OnDescriptionTyped()
    {
        int max = Gamedata.Constants.GetGuildDescriptionLength();
        // The field is limited to max letters, so equality means it is full: with a limit of 100,
        // the callout comes with the 100th letter.
        if (_GuildDescription.GetCurrentText().Length == max)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_CLAN_MESSAGE_FULL", max), Const.GLOBAL_ERROR_CALLOUT_PREFAB);
    }

    private void SetUpNames(InfoConfig config)
    {
        var constants = Gamedata.Constants;
        _GuildName.SetMaxText(constants.GetGuildNameMaxLength());
        _GuildNameValidation.Init(new()
        {
            TextInput = _GuildName,
            RegexPattern = constants.GetGuildNameRegexExpression(),
            MinCharacters = constants.GetGuildNameMinLength(),
            MaxCharacters = constants.GetGuildNameMaxLength(),
            InvalidLengthMessage = "ID_GUILD_NAME_LENGTH_VALID_TEXT",
            WarningType = TextValidationController.WarningType.Callout,
            OnInputEnded = SetCreateButton,
        });
        // The tag is checked by length and, unlike the name, is given no pattern.
        _GuildTagValidation.Init(new()
        {
            TextInput = _GuildTag,
            MinCharacters = constants.GetIntConstant("guild_min_tag_size", 3),
            MaxCharacters = constants.GetIntConstant("guild_max_tag_size", 5),
            InvalidLengthMessage = "ID_GUILD_TAG_LENGTH_VALID_TEXT",
            WarningType = TextValidationController.WarningType.Callout,
            OnInputEnded = SetCreateButton,
        });
        _GuildName.RegisterOnValueChanged(OnNameTyped);
        _GuildTag.RegisterOnValueChanged(OnNameTyped);
        // Called directly, so that the labels are right before anything is typed. It writes to the
        // labels and not to the input fields.
        ShowNames(config.Name, config.Tag);
    }

    private void OnNameTyped()
    {
        ShowNames(_GuildName.GetCurrentText(), _GuildTag.GetCurrentText());
        SetCreateButton();
    }

    /// <summary>
    /// An empty name or tag is replaced by a general text, so the labels never go blank.
    /// </summary>
    private void ShowNames(string name, string tag)
    {
        _NameTexts.ForEach(label => label.Text = name.Length > 0 ? name : LocalizeText("ID_CLAN_NAME"));
        _TagTexts.ForEach(label => label.Text = tag.Length > 0 ? tag : LocalizeText("ID_CLAN_TAG"));
    }

    private void UpdateLocation() => _GuildLocation.Text = LocalizeText("ID_GUILD_REGION_" + _currentConfig!.Region);

    private void SetCreateButton()
    {
        // A cost of 0 reads as free when creating and as nothing when saving; TrimEnd then removes
        // the space left after the caption.
        string price = _cost > 0 ? GameCurrency.FormatWithIcon(Currency, _cost) : _currentMode == Mode.CREATE ? LocalizeText("ID_BUTTON_COST_FREE") : "";
        _ButtonApply.SetText($"{LocalizeText(_currentMode == Mode.CREATE ? "ID_BUTTON_GUILD_INFO_CREATE" : "ID_BUTTON_GUILD_INFO_SAVE")} {price}".TrimEnd());
        // Only creating depends on the two validations, since saving keeps the name and the tag.
        // OnClickCreate checks them again and tells which one failed.
        _ButtonApply.LooksDisabled = _currentMode == Mode.CREATE && !(_GuildNameValidation.IsValid && _GuildTagValidation.IsValid);
    }

    /// <summary>
    /// Name and tag come from the inputs only when creating; otherwise those of _currentConfig
    /// stay. The banner is copied because the editor goes on changing its own config, which would
    /// alter a record that has already been read.
    /// </summary>
    private InfoConfig ReadForm() => _currentConfig! with
    {
        Name = _currentMode == Mode.CREATE ? _GuildName.GetCurrentText() : _currentConfig.Name,
        Tag = _currentMode == Mode.CREATE ? _GuildTag.GetCurrentText() : _currentConfig.Tag,
        Description = _GuildDescription.GetCurrentText(),
        GuildType = (GuildTypes)_GuildType.GetCurrentIndex(),
        RequiredLevel = _RequiredCastleLevel.GetCurrentAmount(),
        BannerConfig = _BannerEditor.GetCurrentBannerConfig() with { },
    };

    private static void ShowInvalidInfoAlert(string message) => Alert.ShowGenericErrorAlert(message, UILayer.POPUP);

    private void OnClickCreate()
    {
        // The checks run in this order and stop at the first that fails, so the player gets one
        // message at a time and coins matter only once name and tag are valid.
        if (!_GuildNameValidation.IsValid)
            ShowInvalidInfoAlert("ID_ERROR_INVALID_GUILD_NAME");
        else if (!_GuildTagValidation.IsValid)
            ShowInvalidInfoAlert("ID_ERROR_INVALID_GUILD_TAG");
        else if (!UpsellWindowManager.OfferMissingCoins(_cost))
            Found();
    }

    private void Found()
    {
        // Set before the request goes out. Success leaves it set, as Finish closes the window, and
        // the other callback clears it.
        isFounding = true;
        CallServer<GuildInfo>(done => Clan.CreateGuild(MakeGuild(), done), _ => Finish("ID_GUILD_CREATION_SUCCESSFUL"), _ => isFounding = false, LoadingViewType.UI);
    }

    private void SaveBanner()
    {
        OnClickSave();
        _wasChanged = false;
    }

    private void OnClickSave()
    {
        // Records compare by value, so a change that was taken back counts as none, and the window
        // closes without a request. Otherwise a balance equal to the cost is enough, and a cost of
        // 0 passes with an empty purse.
        if (_currentConfig == _originalConfig)
            Close();
        else if (GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Premium) < _cost)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_NOT_ENOUGH_CURRENCY"), Const.GLOBAL_ERROR_CALLOUT_PREFAB);
        else
            CallServer<Guild>(done => Clan.UpdateGuild(MakeGuild(), done), _ => Finish("ID_GUILD_INFO_CHANGE_SUCCESSFUL"), view: LoadingViewType.UI);
    }

    /// <summary>Keeps what another leader has changed while the form was open.</summary>
    /// <returns>A new record: the server may refuse it.</returns>
    private Guild MakeGuild()
    {
        // Starts from a copy of the clan as it is now and overwrites what differs from
        // _originalConfig. If the form opened with level 5 and still says 5 while another leader
        // has set 8, the 8 stays. Without an original, the comparisons are with null, so all
        // values that aren't null are written.
        var (guild, config, original) = (Clan.CurrentGuild?.Copy() ?? new(), _currentConfig!, _originalConfig);
        guild.Name = config.Name;
        guild.Tag = config.Tag;
        if (config.Description != original?.Description)
            guild.Message = config.Description;
        if (config.GuildType != original?.GuildType)
            guild.GuildType = config.GuildType;
        if (config.RequiredLevel != original?.RequiredLevel)
            guild.MinCastleLevel = config.RequiredLevel;
        if (config.Region != original?.Region)
            guild.Region = config.Region;
        // The banner counts as one value: a single new colour sends its images and all its
        // colours.
        if (config.BannerConfig != original?.BannerConfig)
            SetBanner(guild, config.BannerConfig);
        return guild;
    }

    /// <summary>
    /// ForegroundImage isn't sent, as the editor gives it the same id as BackgroundImage when a
    /// shape is chosen. Missing images become empty strings.
    /// </summary>
    private static void SetBanner(Guild guild, GuildBannerController.Config banner)
    {
        (guild.Icon, guild.IconShape) = (banner.IconImage ?? "", banner.BackgroundImage ?? "");
        guild.IconColor = ColorUtil.ColorToHex(banner.IconColor);
        guild.PrimaryColor = ColorUtil.ColorToHex(banner.PrimaryColor);
        guild.SecondaryColor = ColorUtil.ColorToHex(banner.SecondayColor);
    }

    /// <summary>
    /// Takes a text key, not the text itself. The change of clan is broadcast before the window
    /// closes.
    /// </summary>
    private void Finish(string message)
    {
        GlobalCalloutsController.ShowInMiddle(LocalizeText(message));
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE);
        Close();
    }
}
