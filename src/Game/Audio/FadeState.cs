/*
 * Names the phases of a fade, with None as the default.
 */
namespace Brask;

public enum FadeState
{
    None = 0,
    In = 1,
    Out = 2,
}
