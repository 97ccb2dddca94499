/*
 * Shows the castle's might and draws how its defenders spread over five affinities. Init counts
 * the defenders, fills the labels and stores in reaches how far each corner extends; BuildMesh
 * later turns these into triangles. The castle events registered in OnStart run Init again, so
 * labels and chart follow each edit.
 */
using System.Numerics;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using AffinityTypes = Brask.Simulation.SimMercenaryData.AffinityTypes;

namespace Brask.Sarvik.UI;

/// <summary>The might of the castle being edited, and a radar chart of how many defenders have each affinity.</summary>
public sealed class MercenaryAffinityWidget : Graphic
{
    /// <summary>How far a corner reaches without defenders.</summary>
    private const float MINIMUM_VERT = 0.01f;

    // In the order of the corners and of the labels.
    private static readonly AffinityTypes[] affinities =
        [AffinityTypes.FIRE, AffinityTypes.WATER, AffinityTypes.WIND, AffinityTypes.HOLY, AffinityTypes.EVIL];

    [Stored] private Label? _LevelText = null;
    [Stored] private Label? _MightText = null;
    [Stored] private Label? _StarRatingText = null;
    [Stored] private List<Label> _AffinityCounts = [];

    /// <summary>The centre, then the corners at their full reach.</summary>
    [Stored] private List<Transform> _GraphPositions = [];

    /// <summary>
    /// For each affinity, the share of the way from the centre to its corner, from MINIMUM_VERT to
    /// 1. Written by Init and read by BuildMesh.
    /// </summary>
    private readonly float[] reaches = new float[affinities.Length];

    public void Init()
    {
        _MightText.SafeSetText(CastleRooms.FormatMight(CastleRooms.GetOwnMight()));
        int[] counts = CountDefenders();
        // At least 1, so a castle without defenders doesn't divide by zero. Counts of 4, 2, 0, 1
        // and 0 give reaches of 1, 0.5, 0.01, 0.25 and 0.01.
        int largest = Math.Max(1, counts.Max());
        foreach (var (corner, affinity) in affinities.Index())
        {
            _AffinityCounts.ElementAtOrDefault(corner).SafeSetText($"{AffinityInfoWidget.GetIconString(affinity)}{counts[corner]}");
            reaches[corner] = counts[corner] == 0 ? MINIMUM_VERT : (float)counts[corner] / largest;
        }
        Redraw();
    }

    public void OnCastleUpdated() => Init();

    public void SetLeveLText(string text)
    {
        _LevelText.SafeSetText(text);
        _StarRatingText.SafeSetText(Const.INLINE_ICON_STAR);
    }

    protected override void OnStart()
    {
        base.OnStart();
        this.Listen(GameEventsConstants.ON_CASTLE_UPDATED, OnCastleUpdated);
        this.Listen(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED, OnCastleUpdated);
        this.Listen(GameEventsConstants.ON_MERCENARY_EQUIPPED_ADVANCED_VIEW, OnCastleUpdated);
    }

    protected override void BuildMesh(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
        // Needs the centre and five corners, six positions in all; with fewer, nothing is drawn.
        if (_GraphPositions.Count <= affinities.Length)
            return;
        mesh.SetTexture(null);
        var center = new UIVertex { Color = Color, Position = _GraphPositions[0].LocalPosition };
        // Five triangles fan out from the centre. The remainder closes the ring: the last one
        // joins corner 4 to corner 0.
        for (int i = 0; i < affinities.Length; i++)
            mesh.AddTriangle(center, GetCorner(i), GetCorner((i + 1) % affinities.Length));

        // Position 0 is the centre, hence the shift by one.
        UIVertex GetCorner(int index) =>
            center with { Position = Vector3.Lerp(center.Position, _GraphPositions[index + 1].LocalPosition, reaches[index]) };
    }

    private static int[] CountDefenders()
    {
        int[] counts = new int[affinities.Length];
        var heroes = ServiceLocator.Require<MercenaryManager>();
        foreach (string id in ServiceLocator.Require<ICastleEditManager>().LocalCastle.MercenaryIds.Values)
        {
            // Ids without a known hero or game data are passed over and count for no affinity.
            if (heroes.GetUserMercenaryById(id)?.GetGameData() is not { } hero)
                continue;
            int corner = Array.IndexOf(affinities, hero.Affinity);
            if (corner >= 0)
                counts[corner]++;
            else
                LogManager.LogError("Unrecognized affinity type from mercenary: " + id);
        }
        return counts;
    }
}
