using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A category's page of the help.</summary>
public sealed class HelpTabController : AsyncTabViewCell
{
    [Stored] private SceneObject _SectionContainer = null!;

    /// <summary>Stays free above the place that the page has scrolled to.</summary>
    [Stored] private float _offset = 9.5f;

    private readonly List<HelpSectionController> _sections = [];

    public static void UpdateLayout(UIRect rect) => Canvas.LayoutNow(rect);

    /// <param name="selectedSection">The page scrolls there, if it has this section.</param>
    /// <param name="selectedEntry">Scrolls on to this entry of the section. Empty: to the section's beginning.</param>
    public void Init(string categoryId, string selectedSection, string selectedEntry)
    {
        _sections.Clear();
        UIUtility.ClearChildren(_SectionContainer.Transform);
        HelpSectionController? selected = null;
        foreach (var section in Gamedata.GameHelpSections.GetSectionsByCategory(categoryId).OrderBy(section => section.Order))
        {
            if (UIPrefabsManager.Load<HelpSectionController>(Const.HELP_SECTION_PREFAB) is not { } made)
                continue;
            made.Object.SetParent(_SectionContainer);
            made.Init(section);
            _sections.Add(made);
            if (section.Id == selectedSection)
                selected = made;
        }
        var target = string.IsNullOrWhiteSpace(selectedEntry) ? selected?.Rect : selected?.GetEntryTransform(selectedEntry);
        StopAllSteps();
        if (target != null)
            Run(ScrollTo(target));
    }

    /// <summary>Waits until the page has been laid out.</summary>
    private IEnumerator<Wait> ScrollTo(UIRect target)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        if (Get<ScrollArea>() is not { Content: { } content } area)
            yield break;
        float hidden = content.Size.Y - Rect.Size.Y;
        if (hidden <= 0)
            yield break;
        float top = content.Area.Max.Y - content.PointToLocal(target.PointToWorld(new(0, target.Area.Max.Y, 0))).Y;
        area.Normalized = new(0, 1 - Math.Clamp((top - _offset) / hidden, 0, 1));
    }
}
