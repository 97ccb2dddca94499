namespace Engine;

/// <summary>One draw of a mesh, with its program and render state. A shader's passes run in order.</summary>
internal sealed class ShaderPass
{
    private PassProgram? program;
    private int programContext;
    private bool isBroken;

    public required string Name { get; init; }
    public required string Vertex { get; init; }
    public required string Fragment { get; init; }
    public required ShaderInput[] Inputs { get; init; }

    /// <summary>The pass runs only if all of these keywords or values are non-zero.</summary>
    public UniformName[] When { get; init; } = [];

    /// <summary>If not empty, the pass runs only if one of these is non-zero.</summary>
    public UniformName[] Any { get; init; } = [];

    /// <summary>The pass runs only if all of these are zero.</summary>
    public UniformName[] Unless { get; init; } = [];

    public Culling Culling { get; init; }

    /// <summary>Null disables blending.</summary>
    public BlendMode? Blend { get; init; }

    public DepthMode Depth { get; init; }

    /// <summary>Compiles the program on first use. Returns null if that failed, which is logged once.</summary>
    public PassProgram? FindProgram()
    {
        if ((program is not null && programContext == GameWindow.ContextNumber) || isBroken)
            return program;
        (program, programContext) = (null, GameWindow.ContextNumber);
        try
        {
            return program = new(new(Name, Vertex, Fragment), Inputs);
        }
        catch (InvalidDataException error)
        {
            isBroken = true;
            Log.Error("A shader pass failed to compile and is skipped", error);
            return null;
        }
    }
}
