namespace Engine;

/// <summary>Triangles in one or more submeshes.</summary>
internal interface IMesh
{
    int SubmeshCount { get; }

    (int First, int Count) GetSubmesh(int number);

    /// <summary>Uploads any changes and returns the GPU buffers.</summary>
    MeshBuffers Upload();
}
