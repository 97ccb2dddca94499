/*
 * Moves the side bar between two stored positions and reserves its side of the screen while it is
 * in place. The camera's pan start and finish call MoveSideBarOffScreen and MoveSideBarOnScreen,
 * which set the state that OnFrame works on; EndSlide picks what follows. A finish that comes
 * during a slide out is only remembered in _showOnScreen, and EndSlide then starts the slide in.
 */
using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// Sliding out while the player pans the map, and back in afterwards.
public sealed partial class SideBarListController
{
    [Stored] private Transform HidePositon = null!;
    [Stored] private Transform ShowPosition = null!;

    // Progress per second.
    [Stored] private float _showMultiplier = 0.5f;
    [Stored] private float _hideMultipler = 0.5f;

    private PanCamController? panCam;
    private float _t;
    private bool _shouldMove;

    /// <summary>A slide out is under way. It finishes even if the pan has ended meanwhile.</summary>
    private bool _moveOffScreen;
    private bool _showOnScreen;

    public void MoveSideBarOffScreen()
    {
        _t = 0;
        _shouldMove = true;
        _moveOffScreen = true;
        // Drops an earlier wish to return, or EndSlide would bring the bar straight back.
        _showOnScreen = false;
        BlockPanning(false);
    }

    public void MoveSideBarOnScreen()
    {
        _showOnScreen = true;
        if (!_moveOffScreen)
            (_t, _shouldMove) = (0, true);
    }

    protected override void OnFrame()
    {
        if (!_shouldMove)
            return;

        // At 0.5 per second a slide ends after about two seconds.
        _t += Clock.Delta * (_moveOffScreen ? _hideMultipler : _showMultiplier);
        var target = _moveOffScreen ? HidePositon : ShowPosition;
        var bar = _SideBar.Rect!;
        // Each step covers a share of the distance left, not of the whole way. The share reaches 1
        // in the last frame, which lands the bar exactly on the target.
        bar.Position = Vector2.Lerp(bar.Position, target.Object.Rect!.Position, Math.Min(_t, 1));
        if (_t > 1)
            EndSlide();
    }

    protected override void OnDestroy()
    {
        // Frees the side of the screen, which could otherwise stay blocked after the bar is gone.
        BlockPanning(false);
        panCam.Live()?.UnregisterOnStartMoveAction(MoveSideBarOffScreen);
        panCam.Live()?.UnregisterOnFinishMoveAction(MoveSideBarOnScreen);
    }

    private void FollowCamera()
    {
        panCam = HubMode.WorldPanCam;
        panCam?.RegisterOnStartMoveAction(MoveSideBarOffScreen);
        panCam?.RegisterOnFinishMoveAction(MoveSideBarOnScreen);
    }

    private void EndSlide()
    {
        bool wasLeaving = _moveOffScreen;
        _t = 0;
        // A slide out goes on to a slide in only if one was asked for; a slide in ends at rest.
        _shouldMove = wasLeaving && _showOnScreen;
        _moveOffScreen = false;
        if (!wasLeaving)
            BlockPanning(true);
    }

    private void BlockPanning(bool block)
    {
        switch (IsLiveOps, block)
        {
            case (true, true): panCam.Live()?.BlockInputOnLeftSideOfScreen(); break;
            case (true, false): panCam.Live()?.AcceptInputOnLeftSideOfScreen(); break;
            case (false, true): panCam.Live()?.BlockInputOnRightSideOfScreen(); break;
            case (false, false): panCam.Live()?.AcceptInputOnRightSideOfScreen(); break;
        }
    }
}
