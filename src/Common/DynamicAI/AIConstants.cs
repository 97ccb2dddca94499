/*
 * Holds the resource folders from which AIManager loads tasks and weightings.
 */
namespace Brask.Pellam.DynamicAI;

public static class AIConstants
{
    public const string AI_TASKS_PATH = "DynamicAI/Tasks/";
    public const string AI_WEIGHTINGS_PATH = "DynamicAI/Weightings/";
}
