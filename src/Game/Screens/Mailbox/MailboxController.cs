/*
 * Lists the player's gifts in a scroll view that asks this class for its cells. OnCreate requests
 * the gifts, and a successful answer leads to RefreshGifts, which takes the manager's list, sorts
 * it and marks the scroll view dirty. CellCount and SetCell both read _gifts, so their indexes
 * agree. A claim made in a letter comes back through OnClaim and refreshes the list without a new
 * request.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The player's post, the oldest first.</summary>
public sealed class MailboxController : SarvikWindowController, IScrollViewDelegate
{
    /// <summary>Below more letters there is no room for the post box.</summary>
    private const int MaxLettersAboveBox = 4;

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject? _NoMailView = null;
    [Stored] private SceneObject? _PostBox = null;
    [Stored] private SceneObject? _LoadingView = null;

    private List<Gift> _gifts = [];

    protected override bool BackLeadsToHub => true;

    private static GiftsNewsManager Mail => ServiceLocator.Require<GiftsNewsManager>();

    [SampleScreen(Player = "AfterTutorial")]
    public static void Mailbox() => WindowsManager.Open(Const.MAILBOX_SCREEN_PREFAB, UILayer.POPUP);

    public void SetUpGifts()
    {
        _LoadingView.SafeSetActive(true);
        // Stays hidden until an answer is in, so that a mailbox still loading is not shown as
        // empty.
        _NoMailView.SafeSetActive(false);
        Mail.GetGiftsAndNews((error, _) =>
        {
            // The answer may arrive after the window has gone, when its views must not be touched.
            if (Destroyed)
                return;
            _LoadingView.SafeSetActive(false);
            if (error == null)
                RefreshGifts();
            else
                LogManager.LogWarning("Get gifts did not return a valid result");
        });
    }

    public void RefreshGifts()
    {
        _gifts = Mail.MailGifts;
        // Sorts the returned list in place. Letters with equal timestamps may end up in either
        // order, as List.Sort is not stable.
        _gifts.Sort((a, b) => a.TimeStamp.CompareTo(b.TimeStamp));
        _NoMailView.SafeSetActive(_gifts.Count == 0);
        // With four letters the box still shows, with five it is hidden.
        _PostBox.SafeSetActive(_gifts.Count <= MaxLettersAboveBox);
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    public void OnClaim(Gift gift)
    {
        if (!Destroyed)
            RefreshGifts();
    }

    public int CellCount() => _gifts.Count;

    public string GetCellPath(int index) => Const.MAILBOX_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        if (cell.Get<MailCellController>() is { } mail)
            mail.Init(new() { Gift = _gifts[index], OnClaim = OnClaim });
        else
            LogManager.LogError("MailCellController missing from cell.");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetUpGifts();
    }
}
