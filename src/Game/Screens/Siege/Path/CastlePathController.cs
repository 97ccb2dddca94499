using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A stretch of a siege's path: arrows that creep from one room to the next, or to the pointer.</summary>
public sealed class CastlePathController : Component
{
    private static readonly UniformName ArrowDataID = "_UV_Tile_Arrow";
    private static readonly UniformName creepID = "_Creep";
    private static readonly UniformName gapsID = "_Gaps";

    [Stored] private UIRect pathPiece = null!;
    [Stored] private UIRect startPiece = null!;
    [Stored] private UIRect endPiece = null!;
    [Stored] private float distancePerArrow = 30;

    /// <summary>In arrows per second.</summary>
    [Stored] private float moveSpeed = 0.1f;

    /// <summary>How far from the middle of a room the arrows end.</summary>
    [Stored] private float roomRadius = 0;

    private Material? ArrowMaterial;
    private bool _followMouse;
    private string _startPhase = "";
    private string _endPhase = "";

    public float DistanceBetweenPoints { get; private set; }

    /// <summary>Draws it between its present ends. From then on it is drawn every frame.</summary>
    public void Initialize()
    {
        ArrowMaterial = pathPiece.Object.Get<Image>()!.OwnMaterial();
        Draw();
    }

    public void SetStartPiece(Transform anchor, string startPhase)
    {
        SetStartPieceTransform(anchor);
        _startPhase = startPhase;
    }

    /// <summary>From now on it ends in that room.</summary>
    public void SetEndPiece(Transform anchor, string endPhase)
    {
        SetEndPieceTransform(anchor);
        _endPhase = endPhase;
        _followMouse = false;
    }

    public string GetStartPhase() => _startPhase;

    /// <returns>Empty while it ends at the pointer.</returns>
    public string GetEndPhase() => _endPhase;

    public Transform GetStartTransform() => startPiece;

    public Transform GetEndTransform() => endPiece;

    public void SetStartPieceTransform(Transform anchor) => startPiece.WorldPosition = anchor.WorldPosition;

    public void SetEndPieceTransform(Transform anchor) => endPiece.WorldPosition = anchor.WorldPosition;

    public void SetStartPieceParent(Transform parent) => UIUtility.ExpandToParent(parent, startPiece);

    public void SetEndPieceParent(Transform parent) => UIUtility.ExpandToParent(parent, endPiece);

    /// <summary>Its end leaves the room and goes to the pointer.</summary>
    public void SetFollowMouse(bool follow)
    {
        _followMouse = follow;
        if (follow)
            _endPhase = "";
    }

    // After the pointer's events, so that the end doesn't lag behind.
    protected override void OnLateFrame() => Draw();

    private void Draw()
    {
        if (ArrowMaterial == null)
            return;
        if (_followMouse && Input.IsHeld(PointerButton.Left))
            endPiece.WorldPosition = WindowsManager.UIScreenToWorldPoint(new(Input.PointerPosition, 0));

        var way = endPiece.Position - startPiece.Position;
        DistanceBetweenPoints = way.Length();
        pathPiece.Position = (startPiece.Position + endPiece.Position) / 2;
        pathPiece.SizeDelta = new(DistanceBetweenPoints, pathPiece.SizeDelta.Y);
        pathPiece.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));

        float gap = roomRadius / distancePerArrow;
        ArrowMaterial.Set(ArrowDataID, new Vector4(DistanceBetweenPoints / distancePerArrow, 1, 0, 0));
        ArrowMaterial.Set(creepID, (float)(Clock.RealNow * moveSpeed % 1));
        ArrowMaterial.Set(gapsID, new Vector2(gap, _followMouse ? 0 : gap));
    }
}
