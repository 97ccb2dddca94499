using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Stands where a real device would show a sheet of its own. Those for accounts and payments say that they are pretended.</summary>
public sealed class PretendedSheetController : WindowController
{
    public const string ACCOUNT_PATH = "Login/PretendedAccountSheet";
    public const string PAYMENT_PATH = "Login/PretendedPaymentSheet";
    public const string PLAYER_PATH = "Login/LostAccountSheet";
    public const string NEW_PLAYER_PATH = "Login/NewPlayerSheet";
    public const string KNOWN_HERE_PATH = "Login/KnownHereSheet";
    public const string NEW_HERE_PATH = "Login/NewHereSheet";
    public const string QUEUE_PATH = "Login/QueueSheet";

    [Stored] private Label? _Subject = null;
    [Stored] private Label? _Price = null;
    [Stored] private Image? _Icon = null;

    private readonly TaskCompletionSource<bool?> answer = new();

    /// <returns>Whether the player agreed; false too if the sheet can't be opened or is taken away.</returns>
    public static async Task<bool> Ask(string path, string subject = "", string price = "", string? icon = null) =>
        await Choose(path, subject, price, icon) == true;

    /// <param name="end">Takes the sheet away as if the player had cancelled it.</param>
    /// <returns>Yes, no, or null if the player gives no answer.</returns>
    public static Task<bool?> Choose(string path, string subject = "", string price = "", string? icon = null, CancellationToken end = default)
    {
        // Above the loading view behind which the game waits for the device.
        if (WindowsManager.Open<PretendedSheetController>(path, UILayer.CRITICAL) is not { } sheet)
            return Task.FromResult<bool?>(null);
        sheet._Subject?.Text = subject;
        sheet._Price?.Text = price;
        if (icon != null)
            sheet._Icon?.Sprite = Assets.Load<Sprite>(icon);
        end.Register(sheet.Cancel);
        return sheet.answer.Task;
    }

    // None of its buttons takes the back key.
    protected override void OnFrame()
    {
        if (!Input.Back)
            return;
        Input.Consume(Key.Escape);
        Cancel();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!App.Quitting)
            answer.TrySetResult(null);
    }

    [Handler] private void Agree() => Answer(true);

    [Handler] private void Refuse() => Answer(false);

    [Handler] private void Cancel() => Answer(null);

    private void Answer(bool? agreed)
    {
        if (IsClosing || Destroyed)
            return;
        // The answer may open the next window, which must not find this one still in front.
        Close(_ => answer.TrySetResult(agreed));
    }
}
