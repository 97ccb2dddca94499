/*
 * Feeds a scroll view from a list of messages, through the delegate methods that give the count,
 * the path, the size and the content of each cell. OnStart fills the list, hands itself to the
 * view and starts a coroutine that adds a message every four seconds. New messages, made up or
 * written by the player, go to the end of the list, which is the bottom of the view. The view
 * follows a made-up one only if it was at the bottom already.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A chat with 5,000 messages, in which more arrive, to try lists of different sizes with.</summary>
internal sealed class SampleChat : SarvikWindowController, SimpleScrollView.ISimpleScrollViewDelegate
{
    public const string PATH = "Samples/SampleChat";

    private const string CELL = "Samples/SampleMessageCell";
    private const int MESSAGES = 5000;
    private const float SECONDS_BETWEEN_MESSAGES = 4;

    private static readonly string[] authors = ["Torvald", "Ylva", "Old Gorm", "Sigrid <3", "Knut", "Ingrid#2041"];

    private static readonly string[] phrases =
    [
        "gate is open...", "Who has a healer for tonight?",
        "I do. But she wants to be asked nicely, and the last time somebody forgot to bring her soup, we all paid for it.",
        "ok", "Three more splinters and the lamp burns.", "<size=99>not a markup</size>",
        "The troll on 3-7 knocks back twice when he is below a third. Keep the archer at the wall, let the knight take the first blow and run on the second.",
        "brb, goat in the kitchen", "Has anybody seen my buckle? The old one.", "Siege at eight. Bring pebbles!",
    ];

    [Stored] private SimpleScrollView _Messages = null!;
    [Stored] private TextInput _Words = null!;
    [Stored] private SceneObject _ToNewest = null!;

    private readonly List<SampleMessage> messages = [];

    // There are few different texts, and measuring them takes a while.
    private readonly Dictionary<string, float> heights = [];

    private SampleMessageCell template = null!;

    /// <summary>
    /// A normalized Y of 0 is the bottom; the small margin allows for rounding.
    /// </summary>
    private bool IsAtNewest => _Messages.ScrollArea.Normalized.Y < 0.0001f;

    [SampleScreen]
    public static void Chat() => WindowsManager.Open(PATH, UILayer.SCREEN);

    public int CellCount() => messages.Count;

    public string GetCellPath(int index) => CELL;

    public void SetCell(int index, ScrollViewCell cell) => ((SampleMessageCell)cell).Show(messages[index]);

    public Vector2 GetCellSize(int index)
    {
        float width = _Messages.Rect.Size.X;
        string words = messages[index].Words;
        // A text is measured only the first time it is met; after that its height comes from the
        // dictionary.
        if (!heights.TryGetValue(words, out float height))
            heights[words] = height = template.HeightFor(words, width);
        return new(width, height);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Loaded without being instantiated, since it only measures texts. GetCellSize needs it,
        // so it is set before the view gets its delegate.
        template = UIPrefabsManager.Load(CELL, instantiate: false)!.Get<SampleMessageCell>()!;
        for (int i = 0; i < MESSAGES; i++)
            messages.Add(MakeMessage(i));
        _Messages.ScrollArea.Changed.Add(ShowWhereTheNewestAre);
        _Messages.Delegate = this;
        _Messages.ScrollToBottom(immediate: true);
        Run(LetMoreArrive());
    }

    [Handler]
    private void EndWriting(TextEnding ending)
    {
        if (ending == TextEnding.Submitted)
            Say();
    }

    [Handler]
    private void Say()
    {
        // Blank input adds no message, but the field is still emptied and the view still goes to
        // the bottom.
        if (_Words.Text.Trim() is { Length: > 0 } words)
            messages.Add(new("You", "now", words));
        _Words.Text = "";
        _Messages.SetDirty();
        _Messages.ScrollToBottom(immediate: true);
    }

    [Handler]
    private void GoToNewest() => _Messages.ScrollToBottom(immediate: false);

    private IEnumerator<Wait> LetMoreArrive()
    {
        while (true)
        {
            yield return Wait.Seconds(SECONDS_BETWEEN_MESSAGES);
            // Read before the message is added, because it tells whether the player was following
            // the newest. If he was reading older ones, the view is only sorted again from where
            // it stands.
            bool wasAtNewest = IsAtNewest;
            // The count includes the player's own messages, so each of those makes the made-up
            // sequence skip one index.
            messages.Add(MakeMessage(messages.Count));
            if (wasAtNewest)
            {
                _Messages.SetDirty();
                _Messages.ScrollToBottom(immediate: true);
            }
            else
                _Messages.Sort(_Messages.GetMinVisibleBound(), wait: false);
        }
    }

    private void ShowWhereTheNewestAre(Vector2 position) => _ToNewest.Active = !IsAtNewest;

    /// <summary>
    /// The same index gives the same message. For 100 the author is 700 % 11 % 6 = 1, Ylva, the
    /// time is 01:40, and the phrase is 300 % 10 = 0, the first.
    /// </summary>
    private static SampleMessage MakeMessage(int index) =>
        new(authors[index * 7 % 11 % authors.Length], $"{index / 60 % 24:00}:{index % 60:00}", phrases[index * 3 % phrases.Length]);
}
