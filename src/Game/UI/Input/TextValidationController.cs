/*
 * Checks a text field on two events of its input, a changed value and an ended edit. Both handlers
 * read the current text, pass it to Validate and hand the result to SetValid, which stores IsValid
 * and colours the text. Validate gets a message from FindProblem, or null for a valid text, and
 * gives it to ShowWarning. Init has to come first, because it registers the handlers and sets the
 * limits and the pattern. OverrideValid goes around the checks, and its verdict lasts until the
 * next of those events.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Checks a text field against a pattern and length limits, colours its text and shows what is wrong.</summary>
public sealed class TextValidationController : UIComponentBase
{
    /// <summary>How the reason is shown when an edit ends, besides the warning line.</summary>
    public enum WarningType
    {
        TextOnly = 0,
        Popup = 1,
        Callout = 2,
    }

    public sealed class Config
    {
        public TextInputController? TextInput;
        public string? RegexPattern;
        public int MinCharacters;
        public int MaxCharacters = 500;
        public string EmptyFieldMessageID = "ID_GLOBAL_WARNING_EMPTY_FIELD";
        public string? InvalidLengthMessage;
        public string? InvalidCharactersMessage;
        public WarningType WarningType;

        /// <summary>Called after every edit, valid or not.</summary>
        public Action? OnInputEnded;
    }

    private const string DEFAULT_REGEX_PATTERN = "^[a-zA-Z0-9]+";
    private const string INVALID_TEXT = "ID_INVALID_TEXT";

    public Label? WarningText;
    public Color DefaultTextColor = Color.White;
    public Color InvalidTextColor = Color.White;

    /// <summary>
    /// Starts as an empty configuration, so that a Validate before Init finds no text input and
    /// returns false.
    /// </summary>
    private Config _config = new();
    private TextPattern? _validationRegex;

    /// <summary>The result of the last validation; false before the first.</summary>
    public bool IsValid { get; private set; }

    /// <summary>
    /// False for a null or empty pattern too, since Compile gives null for those as it does for a
    /// faulty one.
    /// </summary>
    public static bool IsValidRegex(string? pattern) => TextPattern.Compile(pattern) != null;

    public void Init(Config config)
    {
        // Registers only when the input is a different one, so that a repeated Init with the same
        // input doesn't run the handlers twice for each event.
        if (config.TextInput != _config.TextInput)
        {
            config.TextInput?.RegisterOnValueChanged(OnValueChanged);
            config.TextInput?.RegisterOnEndEdit(OnEndEdit);
        }
        _config = config;
        // Compile gives null for a missing or faulty pattern, and the default takes its place.
        _validationRegex = TextPattern.Compile(config.RegexPattern) ?? TextPattern.Compile(DEFAULT_REGEX_PATTERN);
    }

    /// <summary>
    /// Updates the warning but neither IsValid nor the text colour; the event handlers pass the
    /// result on to SetValid for that.
    /// </summary>
    public bool Validate(string? text, bool endEdit)
    {
        if (_config.TextInput == null)
            return false;
        string? problem = FindProblem(text);
        ShowWarning(problem, endEdit);
        return problem == null;
    }

    /// <summary>Sets the screen's own verdict, for example after the server has refused a name.</summary>
    public void OverrideValid(bool valid)
    {
        // With endEdit false only the warning line changes, and no popup or callout opens.
        ShowWarning(valid ? null : LocalizeText(INVALID_TEXT), endEdit: false);
        SetValid(valid);
    }

    /// <summary>
    /// The first failed check decides the message: empty, then length, then pattern, then a leading
    /// space.
    /// </summary>
    private string? FindProblem(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return LocalizeText(_config.EmptyFieldMessageID);
        // Both limits are allowed lengths: with 3 and 10, texts of 3 and 10 pass, and 2 and 11 are
        // refused. Length counts UTF-16 units, so many an emoji counts as two or more.
        if (text.Length < _config.MinCharacters || text.Length > _config.MaxCharacters)
            return LocalizeText(_config.InvalidLengthMessage ?? "ID_TEXT_WARNING_LENGTH", _config.MinCharacters, _config.MaxCharacters);
        // A match that takes too long counts as none, so the text is refused.
        if (_validationRegex?.IsMatch(text, onTimeout: false) != true)
            return LocalizeText(_config.InvalidCharactersMessage ?? "ID_TEXT_WARNING_INVALID_CHARACTERS");
        // A leading space is refused even where the pattern allows it, with the message for an
        // empty field.
        return text[0] == ' ' ? LocalizeText(_config.EmptyFieldMessageID) : null;
    }

    private void ShowWarning(string? message, bool endEdit)
    {
        WarningText.SafeSetText(message ?? "");
        WarningText.SafeSetActive(message != null);

        // Closing a window takes the focus from its field, which is no reason to complain.
        if (message == null || !endEdit || !IsActive || GetInParents<WindowController>()?.IsClosing == true)
            return;
        // TextOnly matches neither case and leaves it at the warning line.
        if (_config.WarningType == WarningType.Popup)
            ShowAlert(message);
        else if (_config.WarningType == WarningType.Callout)
            GlobalCalloutsController.ShowInMiddle(message, Const.GLOBAL_ERROR_CALLOUT_PREFAB);
    }

    private void ShowAlert(string message) => Alert.Show(new()
    {
        Title = LocalizeText(INVALID_TEXT),
        Message = message,
        UILayer = UILayer.POPUP,
        ShowClose = false,
        ButtonConfigs = [Alert.GetGenericButton("ID_BUTTON_CONTINUE", 0)],
    });

    private void SetValid(bool valid)
    {
        IsValid = valid;
        _config.TextInput?.SetTextColor(valid ? DefaultTextColor : InvalidTextColor);
    }

    private void OnValueChanged() => SetValid(Validate(_config.TextInput?.GetCurrentText(), endEdit: false));

    private void OnEndEdit()
    {
        // IsValid is set before the callback runs, so the callback can read the new result.
        SetValid(Validate(_config.TextInput?.GetCurrentText(), endEdit: true));
        _config.OnInputEnded?.Invoke();
    }
}
