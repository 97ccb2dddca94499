/*
 * Fills a callout with one or two talents. ShowTalents switches on the layout that fits the count,
 * and Fill writes the name, level and icon of each talent into it. OnCreate must have run before,
 * as it records the position that each showing restores.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A callout that presents one or two siege talents.</summary>
public sealed class CombatTalentCalloutController : BaseCalloutController
{
    public SceneObject SingleTalentCallout = null!, DoubleTalentCallout = null!;
    public Label SingleTalentHeader = null!, Talent1Header = null!, Talent2Header = null!;
    public Label SingleTalentBody = null!, Talent1Body = null!, Talent2Body = null!;
    public Image SingleTalentIcon = null!, Talent1Icon = null!, Talent2Icon = null!;

    private Vector2 calloutPos;

    /// <summary>
    /// The list needs at least one talent, as an empty one fails on the first index. Talents after
    /// the second are ignored.
    /// </summary>
    public void ShowTalents(List<(CastleTalentData Data, int Level)> talents)
    {
        RectTransform.Position = calloutPos;
        SingleTalentCallout.Active = talents.Count == 1;
        DoubleTalentCallout.Active = talents.Count > 1;
        if (talents.Count == 1)
        {
            Fill(SingleTalentHeader, SingleTalentBody, SingleTalentIcon, talents[0]);
            return;
        }

        Fill(Talent1Header, Talent1Body, Talent1Icon, talents[0]);
        Fill(Talent2Header, Talent2Body, Talent2Icon, talents[1]);
    }

    protected override void OnCreate()
    {
        // Runs first, so that the recorded position includes any move made by the base class.
        base.OnCreate();
        calloutPos = RectTransform.Position;
    }

    private static void Fill(Label header, Label body, Image icon, (CastleTalentData Data, int Level) talent)
    {
        header.Text = Texts.Localize(talent.Data.LocName);
        body.Text = Texts.Localize("ID_GLOBAL_LEVEL_PREFIX", talent.Level);
        icon.Sprite = UIPrefabsManager.LoadSprite(talent.Data.GetTemplatePath(), checkChildObjects: true);
    }
}
