using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A popup that gives something a new name. It explains why a name can't be used.</summary>
public abstract class RenamePopup : TextEntryPopup
{
    public string NewName => Text;

    protected override string EmptyMessageId => TextPrefix + "WARNING_EMPTY";

    /// <summary>What the ids of its explanations begin with.</summary>
    protected abstract string TextPrefix { get; }

    [Handler]
    public void OnClickConfirm()
    {
        if (NewName.Length == 0)
            ShowAlert("ID_GLOBAL_WARNING_TITLE", TextPrefix + "WARNING_EMPTY_MESSAGE", Close);
        else if (!IsChanged)
            Close();
        else if (_TextValidator.IsValid)
            Rename();
        else
            ShowAlert(TextPrefix + "INVALID_TITLE", TextPrefix + "INVALID_TEXT", null);
    }

    protected abstract void Rename();

    private void ShowAlert(string titleId, string messageId, Action? onContinue) => Alert.Show(new()
    {
        Title = LocalizeText(titleId),
        Message = LocalizeText(messageId),
        UILayer = UILayer.POPUP,
        ButtonConfigs = [Alert.GetGenericButton("ID_BUTTON_CONTINUE", 0, onContinue)],
    });
}
