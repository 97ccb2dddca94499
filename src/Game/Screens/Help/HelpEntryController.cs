/*
 * Fills one help topic: first the header, then each zone of the template. Init pairs zones with
 * the entry's layout settings by list position, has HelpZoneLayout apply them and then lets
 * FillZone load one prefab per item. The entry must be stored before that, because FillZone takes
 * its id from EntryData.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A topic of the help, whose template divides it into zones.</summary>
public sealed class HelpEntryController : UIComponentBase
{
    [Stored] private SceneObject? _HeaderContainer = null;
    [Stored] private Label? _EntryName = null;
    [Stored] private List<SceneObject> _Zones = [];

    public GameHelpEntry? EntryData { get; set; }

    public void Init(GameHelpEntry entry)
    {
        EntryData = entry;
        _HeaderContainer.SafeSetActive(entry.LocName != "");
        _EntryName.SafeSetText(LocalizeText(entry.LocName));
        foreach (var (index, zone) in _Zones.Index())
        {
            UIUtility.ClearChildren(zone.Transform);
            // A zone beyond the end of the settings gets null: its layout is left alone, but it is
            // still filled.
            var config = entry.ZoneConfigs.ElementAtOrDefault(index);
            if (config != null)
                HelpZoneLayout.Apply(config, zone);
            FillZone(zone, index, fillsZone: config is { Type: ZoneType.FIXED, ExpandToParent: true });
        }
    }

    private void FillZone(SceneObject zone, int index, bool fillsZone)
    {
        // The data counts zones from 1.
        foreach (var item in Gamedata.GameHelpItems.GetItemsByEntryAndZone(EntryData!.Id, index + 1).OrderBy(item => item.Order))
        {
            // An item whose template can't be loaded is left out, and the rest still appear.
            if (UIPrefabsManager.Load<HelpItemController>(Const.HELP_ITEM_PREFAB_DIR + item.TemplateName) is not { } made)
                continue;
            made.Object.SetParent(zone);
            if (fillsZone)
                made.Rect.StretchOverParent();
            made.Init(item);
        }
    }
}
