using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Names the bonuses of the talisman sets that a hero wears, up to four.</summary>
public sealed class TalismanSetBonusWidget : Component
{
    public sealed class Config
    {
        /// <summary>A set with two bonuses is in it twice.</summary>
        public List<TalismanSetData> SetBonuses = [];
    }

    private const int LINE_COUNT = 4;

    [Stored] private List<Label> _SetBonuses = [];
    [Stored] private Label? _SetBobusHeader = null;
    [Stored] private Label? _TextNone = null;

    public void Init(Config config)
    {
        int shown = _SetBonuses.Count == LINE_COUNT ? Math.Min(config.SetBonuses.Count, LINE_COUNT) : 0;
        _SetBobusHeader.SafeSetActive(shown > 0);
        _TextNone.SafeSetActive(shown == 0);
        foreach (var (i, line) in _SetBonuses.Index())
        {
            line.Object.Active = i < shown;
            if (i < shown)
                line.Text = Texts.Localize(config.SetBonuses[i].SetBonusLoc);
        }
    }
}
