using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks the player for a text, such as the message of a request to join a clan.</summary>
public sealed class InputMessagePopupController : SarvikWindowController
{
    public int MIN_TEXT_SIZE = 1;

    [Stored] private Label? _Title = null;
    [Stored] private TextInputController _Message = null!;
    [Stored] private ButtonBaseController? _ConfirmButton = null;

    private Action<string>? _onConfirm;
    private Func<string, string?>? _findProblem;

    /// <param name="findProblem">Says what is wrong with a text, or null if it will do.</param>
    public void Init(Action<string>? onConfirm, string title, string defaultText = "", string buttonText = "", Func<string, string?>? findProblem = null)
    {
        (_onConfirm, _findProblem) = (onConfirm, findProblem);
        _Title.SafeSetText(title);
        _Message.SetCurrentText(defaultText);
        _ConfirmButton?.SetText(string.IsNullOrEmpty(buttonText) ? LocalizeText("ID_BUTTON_CONFIRM") : buttonText);
    }

    [Handler]
    public void OnClickConfirm()
    {
        string text = _Message.GetCurrentText();
        bool isEmpty = string.IsNullOrWhiteSpace(text) || text.Length < MIN_TEXT_SIZE;
        if ((isEmpty ? LocalizeText("ID_GLOBAL_WARNING_EMPTY_FIELD") : _findProblem?.Invoke(text)) is { } problem)
        {
            GlobalCalloutsController.ShowInMiddle(problem);
            // The correction replaces the text.
            _Message.FocusAndSelect();
            return;
        }
        _onConfirm?.Invoke(text);
        Close();
    }

    [Handler]
    public void OnMessageSubmitted()
    {
        if (!IsClosing)
            OnClickConfirm();
    }

    public override void OnWindowIntroComplete()
    {
        base.OnWindowIntroComplete();
        _Message.FocusOnInputField();
    }
}
