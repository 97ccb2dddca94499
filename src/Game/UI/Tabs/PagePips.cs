using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A mark for each page that can be turned; that of the shown page is lit.</summary>
public sealed class PagePips : Component
{
    private const string TURN_SOUND = "hub_motd";

    private readonly List<CheckboxWidgetController> pips = [];

    /// <summary>A single page needs no mark.</summary>
    public void Create(int pages)
    {
        pips.Clear();
        UIUtility.ClearChildren(Transform);
        Object.Active = pages > 1;
        while (pages > 1 && pips.Count < pages && UIPrefabsManager.Load<CheckboxWidgetController>(Const.DAILY_LOGIN_PIPS) is { } pip)
        {
            pip.Object.SetParent(Object);
            pips.Add(pip);
        }
    }

    public void Select(int page)
    {
        if (page < 0 || page >= pips.Count)
            return;
        UISounds.Play(TURN_SOUND);
        for (int i = 0; i < pips.Count; i++)
            pips[i].SetCheck(i == page);
    }
}
