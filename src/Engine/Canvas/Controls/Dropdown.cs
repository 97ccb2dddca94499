using System.Numerics;

namespace Engine;

/// <summary>Shows the selected option, and opens the list of all options when clicked.</summary>
public class Dropdown : Button
{
    // The open list is drawn above every window.
    private const int LIST_ORDER = 30000;

    /// <summary>Raised with the selected index, whether the player or code changed it.</summary>
    public Signal<int> Changed = new();

    private readonly List<SceneObject> items = [];
    private SceneObject? blocker;
    private List<string>? optionKeys;

    [Translated(nameof(OptionKeys))]
    public List<string> Options
    {
        get;
        set
        {
            (field, optionKeys) = (value, null);
            ShowSelected();
        }
    } = [];

    /// <summary>Shows these keys' translations as the options, and follows the language until <see cref="Options"/> is set.</summary>
    public List<string>? OptionKeys
    {
        get => optionKeys;
        set
        {
            if (value is not null)
                Options = value.ConvertAll(Translation.Translate);
            optionKeys = value;
        }
    }

    /// <summary>The selected option's index, or -1 if it is out of range.</summary>
    public int SelectedIndex
    {
        get => field < Options.Count ? field : -1;
        set
        {
            int before = SelectedIndex;
            field = Math.Max(-1, value);
            ShowSelected();
            if (SelectedIndex != before && IsInScene)
                Changed.Raise(SelectedIndex);
        }
    }

    /// <summary>The template of the list: an inactive descendant.</summary>
    public SceneObject? List { get; set; }

    /// <summary>The template of one option within the list: a button with a label below it.</summary>
    public SceneObject? Item { get; set; }

    /// <summary>The items of the open list, in the order of the options.</summary>
    public IReadOnlyList<SceneObject> Items => items;

    public override void OnPointerClick(PointerEvent e)
    {
        if (CanInteract)
            Open();
        base.OnPointerClick(e);
    }

    public void Open()
    {
        if (blocker.Live() is not null || List.Live() is not { } list || Item.Live() is not { } item
            || Rect.OutermostCanvas is not { } canvas)
            return;
        blocker = MakeBlocker(canvas);
        var open = MakeList(list, item);
        for (int i = 0; i < Options.Count; i++)
            Fill(items[i], i);
        KeepInView(open);
        // The list would stay where the dropdown has been.
        Screen.Changed.Add(Close);
    }

    public void Close()
    {
        Screen.Changed.Remove(Close);
        items.Clear();
        blocker.Live()?.Destroy();
        blocker = null;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!Input.Back || blocker.Live() is null)
            return;
        // Or the screen below would take the key too.
        Input.Consume(Key.Escape);
        Close();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var dropdown = (Dropdown)copy;
        dropdown.List = copier.Value(List);
        dropdown.Item = copier.Value(Item);
        dropdown.Options = [.. Options];
        dropdown.OptionKeys = OptionKeys;
        dropdown.SelectedIndex = SelectedIndex;
    }

    /// <summary>Creates a full-window blocker that closes the list when clicked.</summary>
    private SceneObject MakeBlocker(Canvas canvas)
    {
        var created = new SceneObject($"{Object.Name} list", canvas.Object);
        created.Rect!.StretchOverParent();
        var order = created.Add<Canvas>();
        (order.OverrideSorting, order.SortOrder) = (true, LIST_ORDER);
        created.Add<HitTester>();
        created.Add<Button>().Click.Add(Close);
        return created;
    }

    private UIRect MakeList(SceneObject list, SceneObject item)
    {
        var size = list.Rect!.Size;
        // Find the item in the copy by its child indices.
        var trail = new Stack<int>();
        for (var at = item; at != list; at = at.Parent!)
            trail.Push(at.SiblingIndex);
        var open = list.Copy(blocker, keepWorld: true);
        open.Rect!.SetLength(Axis.X, size.X);
        open.Rect.SetLength(Axis.Y, size.Y);
        var model = open;
        while (trail.TryPop(out int index))
            model = model.Child(index);
        model.Active = true;
        for (int i = 0; i < Options.Count; i++)
            items.Add(model.Copy(model.Parent));
        model.DestroyNow();
        open.Active = true;
        return open.Rect;
    }

    /// <summary>Moves the list up if it would end below the window.</summary>
    private static void KeepInView(UIRect list)
    {
        Canvas.LayoutNow(list);
        float foot = list.LocalPosition.Y + list.Area.Min.Y - list.ParentRect!.Area.Min.Y;
        if (foot < 0)
            list.Position -= new Vector2(0, foot);
    }

    private void Fill(SceneObject item, int option)
    {
        if (item.GetInChildren<Label>(inactive: true) is { } label)
            label.Text = Options[option];
        if (item.Get<Button>() is not { } button)
            return;
        button.Selected = option == SelectedIndex;
        button.Click.Add(() =>
        {
            SelectedIndex = option;
            Close();
        });
    }

    private void ShowSelected()
    {
        if (Text.Live() is { } text)
            text.Text = SelectedIndex >= 0 ? Options[SelectedIndex] : "";
    }
}
