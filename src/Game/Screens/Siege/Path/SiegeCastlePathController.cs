using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using RoomState = Brask.Sarvik.UI.CastleOverviewAttackRoomWidget.State;

namespace Brask.Sarvik.UI;

/// <summary>The map on which a besieger draws a path through the castle, by dragging or room by room.</summary>
public sealed class SiegeCastlePathController : UIComponentBase, IRoomEventHandler
{
    public sealed class Config
    {
        /// <summary>Decides which rooms the castle has.</summary>
        public int OwnerLevel = 1;

        /// <summary>Called after every change of the path.</summary>
        public Action? MapUpdateCallback;

        /// <summary>The player's own castle, and not the opponent's.</summary>
        public bool IsLocal;

        /// <summary>A tap on a room tells more about it.</summary>
        public bool HasRoomClick = true;
    }

    [Stored] private CastleOverviewWidget _OverviewWidget = null!;
    [Stored] private Transform _PathContainer = null!;
    [Stored] private SiegePathListWidget? _PathListWidget = null;
    [Stored] private Label? _MightText = null;

    /// <summary>Tells what to do until the path is whole.</summary>
    [Stored] private SceneObject? _PathHint = null;

    private readonly List<CastlePathController> _pathPieces = [];
    private SiegePathSelection path = new([]);
    private Config _config = new();

    /// <summary>The player is drawing: a press on a room has begun and not ended.</summary>
    private bool _isDown;

    public void Init(Config config)
    {
        _config = config;
        path = new(Gamedata.CastleSections.Items);
        _PathListWidget.Live()?.Init(path.Phases);
        _OverviewWidget.Init(new()
        {
            OwnerLevel = config.OwnerLevel,
            IsLocal = config.IsLocal,
            RoomType = CastleOverviewWidget.RoomType.Siege,
            OnRoomClick = OnRoomClicked,
            RoomDelegate = this,
        });
        ShowMight();
        ShowPath();
    }

    public void RefreshAll()
    {
        ShowMight();
        _OverviewWidget.RefreshAll();
    }

    public void ResetPathSelection()
    {
        _isDown = false;
        path.Clear();
        ShowPath();
    }

    /// <returns>The ids of the chosen rooms, from the gate to the keep.</returns>
    public List<string> GetSelectedPath() => [.. path.Rooms.Select(room => room.ID)];

    public bool HasFullPath() => path.IsFull;

    public void OnRoomDown(CastleOverviewRoomWidget room)
    {
        _isDown = path.CanChoose(room.RoomConfig.RoomData);
        if (_isDown)
            Choose(room);
    }

    public void OnPointerEnter(CastleOverviewRoomWidget room)
    {
        var data = room.RoomConfig.RoomData;
        if (_isDown && Input.IsHeld(PointerButton.Left) && !path.Contains(data) && path.CanChoose(data))
            Choose(room);
    }

    public void OnPointerExit(CastleOverviewRoomWidget room)
    {
    }

    public void OnRoomUp(CastleOverviewRoomWidget room)
    {
        // The press alone chooses nothing: it has to lead on to another room.
        if (_isDown && path.Rooms.LastOrDefault()?.ID == room.RoomConfig.RoomData.ID)
            path.CutFrom(room.RoomConfig.RoomData.Phase);
        EndDrawing();
    }

    public void OnRoomClicked(CastleOverviewRoomWidget room)
    {
        _isDown = false;
        if (!_config.HasRoomClick || FtueManager.InTutorial)
            return;
        WindowsManager.Open<CastleOverviewSiegeRoomWindowController>(Const.CASTLE_SIEGE_ROOM_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(new CastleOverviewSiegeRoomWindowController.SiegeConfig
            {
                RoomData = room.RoomConfig.RoomData,
                IsLocal = _config.IsLocal,
                RoomWidget = room as CastleOverviewAttackRoomWidget,
                SelectPathCallback = OnSelectPathClicked,
            });
    }

    public void OnSelectPathClicked(CastleOverviewRoomWidget room)
    {
        if (path.CanChoose(room.RoomConfig.RoomData))
            Choose(room);
    }

    // The room that was pressed hears of the release only while it is part of the path.
    protected override void OnLateFrame()
    {
        if (_isDown && !Input.IsHeld(PointerButton.Left))
            EndDrawing();
    }

    private void Choose(CastleOverviewRoomWidget room)
    {
        path.Choose(room.RoomConfig.RoomData);
        ShowPath();
    }

    private void EndDrawing()
    {
        _isDown = false;
        if (FtueManager.InTutorial && !path.IsFull)
            path.Clear();
        ShowPath();
    }

    private void ShowPath()
    {
        CheckMapState();
        DrawArrows();
        _PathHint.SafeSetActive(!path.IsFull);
        _PathListWidget.Live()?.ClearList();
        _PathListWidget.Live()?.BuildList([.. path.Rooms]);
        _config.MapUpdateCallback?.Invoke();
    }

    private void CheckMapState()
    {
        foreach (var room in Gamedata.CastleSections.Items)
        {
            _OverviewWidget.SetAttackRoomState(room.Phase, room.Order,
                path.Contains(room) ? RoomState.Selected
                : path.IsNext(room) ? RoomState.Active
                : RoomState.Unavailable);
        }
    }

    /// <summary>Connects the chosen rooms. While the player draws, the last arrows lead on to the pointer.</summary>
    private void DrawArrows()
    {
        bool leadsOn = _isDown && !path.IsFull;
        int count = Math.Max(0, path.Rooms.Count - (leadsOn ? 0 : 1));
        while (_pathPieces.Count > count)
        {
            _pathPieces[^1].Object.Destroy();
            _pathPieces.RemoveAt(_pathPieces.Count - 1);
        }
        for (int i = 0; i < count; i++)
        {
            if (i == _pathPieces.Count)
                AddPathPiece();
            var piece = _pathPieces[i];
            piece.SetStartPiece(GetCenter(path.Rooms[i]), path.Rooms[i].Phase);
            if (i + 1 < path.Rooms.Count)
                piece.SetEndPiece(GetCenter(path.Rooms[i + 1]), path.Rooms[i + 1].Phase);
            else
                piece.SetFollowMouse(true);
            piece.Initialize();
        }
    }

    private void AddPathPiece()
    {
        var piece = UIPrefabsManager.Load<CastlePathController>(Const.PATH_PIECE_PREFAB)!;
        piece.Object.SetParent(_PathContainer.Object);
        _pathPieces.Add(piece);
    }

    private Transform GetCenter(CastleSectionData room) =>
        ((CastleOverviewAttackRoomWidget)_OverviewWidget.GetRoom(room.Phase, room.Order)!).GetCenterTransform();

    private void ShowMight()
    {
        int might = _config.IsLocal
            ? CastleRooms.GetOwnMight()
            : ServiceLocator.Require<SiegeManager>().Siege?.OpponentCastle?.averageMight ?? 0;
        _MightText.SafeSetText(Const.INLINE_ICON_MIGHT + might);
    }
}
