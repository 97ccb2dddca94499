using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A skill's area on the ground: one quad, on which <c>shaders/aim</c> draws the shape.</summary>
public sealed class AimShape : Component
{
    private const float MinRadius = 0.9f;
    private const float HeightAboveGround = 0.06f;

    private static readonly UniformName colorUniform = "aimColor", shapeUniform = "aimShape";

    public Shapes Shape;

    private MeshRenderer? meshRenderer;
    private float length, halfWidth;

    /// <summary>The values are the shader's.</summary>
    public enum Shapes
    {
        Disc,
        Cone,
        Line,
        Ring,
    }

    public Color Color
    {
        get;
        set
        {
            field = value;
            meshRenderer?.OwnMaterial().Set(colorUniform, value);
        }
    }

    /// <param name="length">The radius of the round shapes, in world units.</param>
    /// <param name="halfWidth">Only for a line.</param>
    public void SetSize(float length, float halfWidth) => (this.length, this.halfWidth) = (Math.Max(length, MinRadius), halfWidth);

    public void Place(Vector3 position, Vector3 direction)
    {
        // Built at the first use, so that the actor doesn't take it for one of the character's own renderers.
        meshRenderer ??= CreateRenderer();
        Transform.LocalScale = Vector3.One / (Transform.Parent?.WorldScale ?? Vector3.One);
        Transform.WorldPosition = position;
        if (Angles.LookAlong(direction with { Y = 0 }) is { } rotation)
            Transform.WorldRotation = rotation;
    }

    private MeshRenderer CreateRenderer()
    {
        var (side, back) = Shape == Shapes.Line ? (halfWidth, 0) : (length, -length);
        var mesh = new Mesh();
        mesh.AddQuad(AddCorner(-side, back), AddCorner(-side, length), AddCorner(side, length), AddCorner(side, back));

        var created = Object.Add<MeshRenderer>();
        created.Mesh = mesh;
        created.SharedMaterials = [Engine.Assets.Load<Material>("materials/aim")];
        created.OwnMaterial().Set(shapeUniform, new Vector3((int)Shape, length, halfWidth));
        created.OwnMaterial().Set(colorUniform, Color);
        return created;

        int AddCorner(float x, float z) => mesh.Add(new() { Position = new(x, HeightAboveGround, z) });
    }
}
