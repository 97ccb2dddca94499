using System.Numerics;
using Brask.Sarvik.Cameras;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>How heroes stand on the stages of menus.</summary>
internal static class StageFigure
{
    /// <summary>A hero who faces the camera straight shows only the edge of his weapon.</summary>
    private const float Angle = 35;

    /// <summary>In metres. A higher hat would reach into the top bar.</summary>
    private const float MaxHeight = 1.9f;

    public static float GetAngle(SceneObject hero) => hero.Get<CharacterCameraTarget>()?.angle ?? Angle;

    /// <summary>Puts the hero there, half turned to the camera.</summary>
    public static void Place(SceneObject hero, Vector3 place, Vector3 camera, float maxScale = 1)
    {
        hero.Transform.WorldPosition = place;
        hero.Transform.LookAt(camera with { Y = place.Y });
        Turn(hero, GetAngle(hero));
        FitHeight(hero, maxScale);
    }

    /// <summary>Shrinks a hero who would stand taller than the stage allows.</summary>
    public static void FitHeight(SceneObject hero, float maxScale = 1)
    {
        float height = hero.GetInChildren<Model>(inactive: true)?.Figure?.Height ?? 0;
        hero.Transform.LocalScale = new(MathF.Min(maxScale, MaxHeight / height));
    }

    public static void Turn(SceneObject hero, float degrees) =>
        hero.Transform.LocalEuler = hero.Transform.LocalEuler with { Y = hero.Transform.LocalEuler.Y + degrees };
}
