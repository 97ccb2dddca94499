/*
 * Mirrors the text of the device's keyboard into a label and hands it over on submit. While a
 * keyboard is open, OnFrame polls it, copies accepted text to KeyboardText, puts the old text back
 * when the new one is refused, and calls SubmitText when the edit ends. The keyboard and the
 * loading hold are opened and released together.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A text field that is edited on the device's keyboard, with a length limit and without emoji.</summary>
public sealed class MobileKeyboardInputController : Component, IPointerClick
{
    public enum KeyboardType
    {
        Default = 0,
        NumberPad = 1,
    }

    [Stored] private Label myText = null!;
    [Stored] private int maxLength = 255;

    private Action<string>? _onSubmit;
    private Keyboard? keyboard;
    private KeyboardType keyboardType;
    private LoadingHold? inputBlock;
    private TextPattern? EmojiRegex;

    /// <summary>The last accepted text.</summary>
    public string KeyboardText { get; private set => myText.Text = field = value; } = "";

    public void SetMaxText(int length) => maxLength = length;

    public void RegisterOnSubmit(Action<string>? onSubmit) => _onSubmit = onSubmit;

    public void OnPointerClick(PointerEvent e) => OpenKeyboard();

    public void OpenKeyboard(KeyboardType type = KeyboardType.Default, bool multiline = false, string textPlaceholder = "")
    {
        // Releases an earlier hold, which would otherwise be overwritten and never disposed.
        CloseKeyboard();
        keyboardType = type;
        keyboard = Keyboard.Open(KeyboardText, textPlaceholder, multiline, maxLength);
        inputBlock = WindowsManager.HoldLoading(LoadingViewType.INVISIBLE);
    }

    public void CloseKeyboard()
    {
        keyboard?.Close();
        inputBlock?.Dispose();
        (keyboard, inputBlock) = (null, null);
    }

    /// <summary>Hands the text over if the player has submitted it, and empties the field.</summary>
    public void SubmitText()
    {
        // The ending and the text are read first because the next steps clear both. The callback
        // runs last, so it may open the keyboard again.
        bool isSubmitted = keyboard?.Ending == TextEnding.Submitted;
        string text = KeyboardText.Replace('\n', ' ').Replace('\r', ' ');
        CloseKeyboard();
        KeyboardText = "";
        if (isSubmitted)
            _onSubmit?.Invoke(text);
    }

    protected override void OnCreate() => EmojiRegex = TextPattern.FindEmojiPattern();

    protected override void OnDisable() => CloseKeyboard();

    protected override void OnFrame()
    {
        if (keyboard == null)
            return;
        if (keyboard.Text == KeyboardText || IsAccepted(keyboard.Text))
            KeyboardText = keyboard.Text;
        else
            keyboard.Text = KeyboardText;
        if (keyboard.Ending != null)
            SubmitText();
    }

    /// <summary>
    /// A match that times out counts as emoji, so the text is refused; without a pattern emoji
    /// pass. Empty text passes for the number pad, so the player can delete every digit.
    /// </summary>
    private bool IsAccepted(string text) =>
        text.Length <= maxLength
        && EmojiRegex?.IsMatch(text, onTimeout: true) != true
        && (keyboardType != KeyboardType.NumberPad || text.All(char.IsAsciiDigit));
}
