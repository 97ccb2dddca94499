/*
 * Creates and removes the objects that a room's data puts on the ground. Props and waypoint
 * markers are created at room start and kept in two collections, which are emptied when the room
 * is unloaded; a won or retreated match clears the props earlier. The escort destination's marker
 * is held apart, since it is made on request and removed as soon as the party leaves the room.
 * Simulation coordinates are flat, so their Y becomes the world's Z throughout.
 */
using System.Numerics;
using Brask.Sarvik.UI;
using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Gameplay.Combat;

// What the room's data places on the ground: decorations, and markers on waypoints.
public sealed partial class CombatDungeonManager
{
    private const string MarkerName = "pf_ui_indicator_waypoint_marker_circle";
    private const string MarkerPath = "Sarvik/1.0_Battle/Indicators/" + MarkerName;
    private const string MarkerOutClip = "HUDIndicatorWaypointTriangleOut";
    /// <summary>
    /// Slightly above height 0, where the props stand.
    /// </summary>
    private const float MarkerHeight = 0.05f;

    private readonly List<SceneObject> _propObjects = [];

    /// <summary>By the waypoint's index in its room.</summary>
    private readonly Dictionary<int, SceneObject> _indicators = [];

    private SceneObject? escortDestIndicator;

    public void ShowPropsObjects(bool shown) => _propObjects.ForEach(prop => prop.Active = shown);

    public void HighlightEscortDest()
    {
        var waypoints = Room.Waypoints;
        if (waypoints.Find(waypoint => waypoint.Type == SimDungeon.WaypointTypes.Escort_Dest) is not { } destination)
            return;
        CleanupEscortDestIndicator();
        escortDestIndicator = CreateMarker(MarkerName, destination);
        // Turns the marker away from the first connected waypoint by looking at that waypoint's
        // mirror image. With the marker at X 4 and the neighbour at X 1, it looks at X 7. Both
        // have the same height, so it stays level.
        if (destination.Connections is [var previous, ..] && escortDestIndicator?.Transform is { } marker)
            marker.LookAt(2 * marker.WorldPosition - GetMarkerPosition(waypoints[previous]));
    }

    public void CompleteEscort() => PlayMarkerOut(escortDestIndicator);

    /// <summary>
    /// An index without a marker gives null, and nothing plays.
    /// </summary>
    public void ReachedWaypointIndicator(int index) => PlayMarkerOut(_indicators.GetValueOrDefault(index));

    public void HideEscortDestIndicator() => escortDestIndicator?.Active = false;

    public void CleanupEscortDestIndicator()
    {
        escortDestIndicator?.Destroy();
        escortDestIndicator = null;
    }

    /// <summary>
    /// Only plays the clip. The object itself remains until its cleanup method destroys it.
    /// </summary>
    private static void PlayMarkerOut(SceneObject? marker) => marker?.GetInChildren<ClipPlayer>()?.Play(MarkerOutClip);

    /// <summary>
    /// Simulation positions are divided by 100, so 500 becomes 5 in the world.
    /// </summary>
    private static Vector3 GetMarkerPosition(SimWaypoint waypoint) =>
        new(waypoint.Position.X.IntValue / 100, MarkerHeight, waypoint.Position.Y.IntValue / 100);

    private static SceneObject? CreateMarker(string name, SimWaypoint waypoint)
    {
        if (UIPrefabsManager.Load(MarkerPath) is not { } marker)
            return null;
        marker.Name = name;
        (marker.Transform.LocalPosition, marker.Transform.LocalScale) = (GetMarkerPosition(waypoint), Vector3.One);
        return marker;
    }

    /// <summary>
    /// The key is the waypoint's index, but the name counts markers: indicators on waypoints 2 and
    /// 5 are named with 0 and 1 and stored under 2 and 5. ReachedWaypointIndicator relies on the
    /// key.
    /// </summary>
    private void CreateWaypointMarkers()
    {
        foreach (var (index, waypoint) in Room.Waypoints.Index())
            if (waypoint.Type == SimDungeon.WaypointTypes.Show_Indicator && CreateMarker($"{MarkerName}:{_indicators.Count}", waypoint) is { } marker)
                _indicators[index] = marker;
    }

    private void ClearMarkers()
    {
        foreach (var marker in _indicators.Values)
            marker.Destroy();
        _indicators.Clear();
    }

    /// <summary>
    /// Entries without an asset name, or whose template can't be loaded, are skipped.
    /// </summary>
    private void CreateProps()
    {
        foreach (var prop in Room.RoomData.Props)
            if (!string.IsNullOrEmpty(prop.AssetName)
                && CreateObject(prop.AssetName, new(prop.PosX, 0, prop.PosY), new(prop.FacingX, 0, prop.FacingY)) is { } created)
                _propObjects.Add(created);
    }

    private SceneObject? CreateObject(string templateName, Vector3 position, Vector3 facing)
    {
        if (CombatActorManager.LoadActor(templateName)?.Copy(Object, position, Quaternion.Identity) is not { } prop)
            return null;
        CombatActor.InitializeActorRenderer(prop);
        // LookAt takes a point, not a direction, so the facing is added to the position: from (3,
        // 0, 2), facing (0, 0, 1) looks at (3, 0, 3).
        prop.Transform.LookAt(position + facing);
        return prop;
    }

    private void ClearProps()
    {
        _propObjects.ForEach(prop => prop.Destroy());
        // Emptying the list keeps ShowPropsObjects away from destroyed objects and makes a second
        // call harmless, as when a room is cleared again on unloading.
        _propObjects.Clear();
    }
}
