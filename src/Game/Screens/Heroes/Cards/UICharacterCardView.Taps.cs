/*
 * Plays the tap sound, then runs the config's OnClick or, without one, opens the hero's details.
 */
using Engine;

namespace Brask.Sarvik.UI;

// What a tap does.
public partial class UICharacterCardView
{
    [Handler]
    public void OnClickCard()
    {
        // This comes before the handler, so the handler has the last word and may switch the
        // button on again.
        if (_config is { AllowMultipleTap: false })
            SetCardButtonInteractability(false);
        UISounds.Play(UISounds.SELECT_CARD);
        if (_config?.OnClick is { } onClick)
            onClick(this);
        else
            ShowCharacterInfo();
    }

    /// <summary>Opens the hero's details.</summary>
    public void ShowCharacterInfo()
    {
        _config?.CollectionScreen?.BlockInput();
        SetCardButtonInteractability(false);
        PartyManagementMode.ShowPartyMode(new() { UserMercenary = UserMercenary, RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo });
    }
}
