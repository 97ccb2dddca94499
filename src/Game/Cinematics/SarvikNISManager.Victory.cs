using System.Numerics;
using Engine;

namespace Brask.Gameplay.Combat.NIS;

// The victory cinematic, which ends a battle or a room of a siege.
public sealed partial class SarvikNISManager
{
    private SimNISExecutableData? triggeredVictoryNIS;
    private SarvikNISPlayableDirector? currentVictoryNisDirector;

    /// <summary>Turns the character lights toward the cinematic's first camera, unless it has lighting of its own.</summary>
    public static void SetupLights(SimNISExecutableData nis)
    {
        if (nis.Get<Director>() is not { Sequence.Tracks: var tracks } director
            || tracks.Exists(static track => track is RenderGlobalsTimelineTrack)
            || SarvikCameraManager.Instance?.RenderGlobalsDefaultLightsData is not { } directions
            || RenderGlobals.Instance is not { } globals)
            return;
        var view = tracks.OfType<CameraTrack>().Reverse()
            .SelectMany(track => track.Clips)
            .Select(clip => clip.Content is CameraShot shot ? director.GetReference<VirtualCamera>(shot.Camera) : null)
            .FirstOrDefault(camera => camera != null)?.Transform.WorldRotation ?? Quaternion.Identity;
        globals.CharacterDirectionalLight1_Diffuse.Transform.WorldRotation = Angles.FromEuler(directions.CharacterDiffuseDirection) * view;
        globals.CharacterDirectionalLight1_Specular.Transform.WorldRotation = Angles.FromEuler(directions.CharacterSpecularDirection) * view;
        globals.CharacterDirectionalLight2_Diffuse.Transform.WorldRotation = Angles.FromEuler(directions.CharacterSecondDiffuseDirection) * view;
    }

    /// <summary>The intro "intro_x" is answered by "victory_x", if that exists.</summary>
    /// <param name="playMove">Also plays the effects of the leader's victory move.</param>
    public void PlayVictoryNIS(bool playMove)
    {
        currentVictoryNisDirector = null;
        string id = VictoryId + triggeredIntroId?[IntroId.Length..];
        if (!HasVictoryNIS || (executableMap.GetValueOrDefault(id) ?? executableMap.GetValueOrDefault(VictoryId)).Live() is not { } victory)
            return;
        triggeredVictoryNIS = victory;
        currentVictoryNisDirector = victory.Get<SarvikNISPlayableDirector>();
        if (playMove && currentVictoryNisDirector is not { dontPlayLeaderVictory: true })
            combatGameManager.PlayVictoryMoveForLeader();
        if (currentVictoryNisDirector is not { dontModifyLights: true })
            SetupLights(victory);
        Execute(victory, VictoryId);
    }

    /// <summary>The screen fades out this many seconds before the victory cinematic ends.</summary>
    public float GetFadeDuration() => currentVictoryNisDirector?.screenFadeOnExitTime ?? 0;

    public float GetVictoryAnimDuration() => currentVictoryNisDirector?.Get<Director>()?.Duration ?? 0;

    public void ClearVictoryAnim() => currentVictoryNisDirector = null;
}
