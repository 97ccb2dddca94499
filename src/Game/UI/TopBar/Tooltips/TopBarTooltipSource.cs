using System.Numerics;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What the tooltip of a top bar counter says. Screens that change it must restore it: the counter is reused.</summary>
public abstract class TopBarTooltipSource : Component
{
    [Translated] public string HeaderTextLocId = "";
    [Translated] public string BodyTextLocId = "";
    [Translated] public string ButtonTextLocId = "";
    public bool ShowButton;

    protected void OpenTooltip(string template, Vector3 target)
    {
        UISounds.Play(UISounds.SELECT_CARD);
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(new() { ObjPrefab = template, ObjConfig = this }, target);
    }
}
