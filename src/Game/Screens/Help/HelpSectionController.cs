/*
 * Builds a foldable section of the help from its entries in their data order. Init replaces what
 * an earlier call made, and the two handlers switch between the folded and the open state through
 * Show. The list of entries lets HelpTabController find the place to scroll to.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A part of a help page that can be folded up.</summary>
public sealed class HelpSectionController : UIComponentBase
{
    [Stored] private SceneObject? _ExpandButton = null;
    [Stored] private SceneObject? _CollapseButton = null;
    [Stored] private Label? _SectionName = null;
    [Stored] private SceneObject _EntryContainer = null!;

    private readonly List<HelpEntryController> _entries = [];

    public void Init(GameHelpSection section)
    {
        _SectionName.SafeSetText(LocalizeText(section.LocName));
        // The list has to be emptied together with the container, or GetEntryTransform could find
        // entries that were removed.
        _entries.Clear();
        UIUtility.ClearChildren(_EntryContainer.Transform);
        foreach (var entry in Gamedata.GameHelpEntries.GetEntriesBySection(section.Id).OrderBy(entry => entry.Order))
        {
            if (UIPrefabsManager.Load<HelpEntryController>(Const.HELP_ENTRY_LAYOUT_DIR + entry.LayoutTemplate) is not { } made)
                continue;
            made.Object.SetParent(_EntryContainer);
            made.Init(entry);
            _entries.Add(made);
        }
    }

    [Handler] public void ExpandSection() => Show(true);

    [Handler] public void CollapseSection() => Show(false);

    /// <summary>
    /// Null when the section has no such entry; the page then doesn't scroll.
    /// </summary>
    public UIRect? GetEntryTransform(string entryId) => _entries.Find(entry => entry.EntryData?.Id == entryId)?.Rect;

    private void Show(bool isExpanded)
    {
        _ExpandButton.SafeSetActive(!isExpanded);
        _CollapseButton.SafeSetActive(isExpanded);
        _EntryContainer.Active = isExpanded;
    }
}
