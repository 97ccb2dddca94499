/*
 * Fills the slot widgets with the castle's equipped talents and their levels, and names the
 * sections.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The talents that defend a castle, in its first slots.</summary>
public sealed class SiegeSlotSetupController : UIComponentBase
{
    /// <summary>
    /// The order must match that of the section labels, since they are paired by position.
    /// </summary>
    private static readonly string[] _sectionLoc =
        ["ID_SIEGE_SECTION_BRIDGE", "ID_SIEGE_SECTION_COURTYARD_A", "ID_SIEGE_SECTION_COURTYARD_B", "ID_SIEGE_SECTION_THRONE"];

    [Stored] private List<SiegeSlotController> _Slots = [];
    [Stored] private List<Label> _SectionNames = [];

    public void Init(Castle castle)
    {
        foreach (var (index, slot) in _Slots.Index())
        {
            // Slots are numbered from 1.
            string id = castle.Talents.FindEquipped(index + 1) ?? "";
            slot.Init(id, CastleHelper.GetTalentLevel(castle, id));
        }
        // Zip ends with the shorter list, so a fifth label would keep its own text.
        foreach (var (label, text) in _SectionNames.Zip(_sectionLoc))
            label.Text = LocalizeText(text);
    }
}
