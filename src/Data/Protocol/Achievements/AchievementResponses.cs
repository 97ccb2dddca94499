/*
 * Declares an empty class with no members of its own.
 */
namespace Brask.Client;

public sealed class AchievementResponses;
