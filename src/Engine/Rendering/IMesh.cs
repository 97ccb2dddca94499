namespace Engine;

/// <summary>Triangles in one or more parts, as a material draws them.</summary>
internal interface IMesh
{
    int SubmeshCount { get; }

    (int First, int Count) GetSubmesh(int number);

    /// <summary>Its copy on the graphics chip, brought up to date.</summary>
    MeshBuffers Upload();
}
