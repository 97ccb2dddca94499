using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A popup with one validated text field and a button that confirms it.</summary>
public abstract class TextEntryPopup : SarvikWindowController
{
    [Stored] protected ButtonBaseController _ConfirmButton = null!;
    [Stored] protected TextValidationController _TextValidator = null!;

    [Stored] private TextInputController _UsernameInputField = null!;

    /// <summary>The text that the popup opened with. It counts as valid.</summary>
    private string previousText = "";

    /// <summary>Without the spaces typed after it.</summary>
    protected string Text => _UsernameInputField.GetCurrentText().TrimEnd();

    protected bool IsChanged => Text != previousText;

    /// <summary>Replaces the validator's general message for a text that doesn't match the pattern.</summary>
    protected virtual string? InvalidMessageId => null;

    protected virtual string EmptyMessageId => "ID_17_NAME_WARNING_EMPTY";

    public void TextValueChanged()
    {
        // The space that continued a dialogue often ends up in the popup after it, and no name may begin with one.
        string typed = _UsernameInputField.GetCurrentText();
        if (typed.StartsWith(' '))
        {
            _UsernameInputField.SetCurrentText(typed.TrimStart(' '));
            return;
        }

        // The validator has checked the text already, in its own listener.
        if (Text.Length == 0 || !IsChanged)
            _TextValidator.OverrideValid(true);
        _ConfirmButton.SetState(_TextValidator.IsValid && Text.Length > 0 ? ButtonState.ACTIVE : ButtonState.DISABLED);
    }

    public override void OnWindowIntroComplete()
    {
        base.OnWindowIntroComplete();
        _UsernameInputField.FocusAndSelect();
    }

    /// <summary>Return confirms, if the button would. If not, the player types on.</summary>
    [Handler]
    public void OnTextSubmitted()
    {
        if (IsClosing)
            return;
        if (_ConfirmButton.state == ButtonState.ACTIVE)
            _ConfirmButton.onClick.Raise();
        else
            TypeOn();
    }

    // A question about the text is as large as this popup, whose edges would show round it.
    public override void OnLeave()
    {
        base.OnLeave();
        GetOrAdd<OpacityGroup>().Alpha = 0;
    }

    public override void OnReturn()
    {
        base.OnReturn();
        GetOrAdd<OpacityGroup>().Alpha = 1;
    }

    /// <summary>Gives the keyboard back to the field: not in this frame, when it lets go of it, and not while a question is open.</summary>
    protected void TypeOn()
    {
        Run(Focus());

        IEnumerator<Wait> Focus()
        {
            yield return Wait.Frame;
            yield return Wait.Until(() => GetOrAdd<OpacityGroup>().Alpha > 0);
            _UsernameInputField.FocusOnInputField();
        }
    }

    protected void SetUpField(string text, string? pattern, int minLength, int maxLength)
    {
        previousText = text;
        _UsernameInputField.SetMaxText(Math.Max(maxLength, text.Length));
        _TextValidator.Init(new()
        {
            TextInput = _UsernameInputField,
            RegexPattern = pattern,
            MinCharacters = minLength,
            MaxCharacters = maxLength,
            EmptyFieldMessageID = EmptyMessageId,
            InvalidCharactersMessage = InvalidMessageId,
            OnInputEnded = AcceptPreviousText,
        });
        _UsernameInputField.SetCurrentText(text);
        _UsernameInputField.RegisterOnValueChanged(TextValueChanged);
        TextValueChanged();
    }

    /// <summary>Nobody is told that the name he has is too long.</summary>
    private void AcceptPreviousText()
    {
        if (!IsChanged && Text.Length > 0)
            _TextValidator.OverrideValid(true);
    }
}
