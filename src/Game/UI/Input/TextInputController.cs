using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A text field that leaves out emoji and tells its listeners of changes and of the end of an edit.</summary>
public sealed class TextInputController : Component
{
    public enum TextType
    {
        /// <summary>Only Return ends the edit; leaving the field discards the line.</summary>
        Chat = 0,

        /// <summary>Return begins a new line.</summary>
        InfoEdit = 1,
        Other = 2,
    }

    [Stored] private TextInput _InputField = null!;
    [Stored] private TextType textType = TextType.Other;

    private readonly Signal _onEndEdit = new();
    private readonly Signal _onValueChanged = new();
    private string _currentText = "";
    private TextPattern? EmojiRegex;

    public string GetCurrentText() => _currentText;

    public void SetCurrentText(string? text)
    {
        _InputField.Text = text ?? "";

        // A field that has never been active doesn't listen yet.
        _currentText = _InputField.Text;
    }

    public void ClearText() => SetCurrentText("");

    public void SetTextColor(Color color) => _InputField.Color = color;

    public void SetMaxText(int length) => _InputField.MaxLength = length;

    public void SetTextType(TextType type) => (textType, _InputField.Multiline) = (type, type == TextType.InfoEdit);

    public void FocusOnInputField() => _InputField.Focus();

    /// <summary>What is typed next replaces the text.</summary>
    public void FocusAndSelect()
    {
        _InputField.Focus();
        _InputField.Select(0, _InputField.Text.Length);
    }

    public void RegisterOnEndEdit(Action listener) => _onEndEdit.Add(listener);

    public void RegisterOnValueChanged(Action listener) => _onValueChanged.Add(listener);

    public bool DoesStringContainsEmojiCharacters(string text) => EmojiRegex?.IsMatch(text, onTimeout: true) == true;

    protected override void OnCreate()
    {
        EmojiRegex = TextPattern.FindEmojiPattern();
        SetTextType(textType);
        _InputField.Changed.Add(ValueHasChanged);
        _InputField.Ended.Add(OnEndEditText);
    }

    private void ValueHasChanged(string text)
    {
        if (text == _currentText)
            return;
        string accepted = EmojiRegex == null ? text : EmojiRegex.Remove(text) ?? _currentText;
        if (accepted != text)
        {
            int caret = _InputField.Caret - (text.Length - accepted.Length);
            _InputField.Text = accepted;
            _InputField.Select(caret, caret);
            text = accepted;
        }
        if (text == _currentText)
            return;
        _currentText = text;
        _onValueChanged.Raise();
    }

    private void OnEndEditText(TextEnding ending)
    {
        if (ending == TextEnding.Cancelled || (textType == TextType.Chat && ending != TextEnding.Submitted))
            ClearText();
        else
            _onEndEdit.Raise();
    }
}
