/*
 * Joins game mode, difficulty and chapter id, in this order: "a", "b" and "c" give "a_b_c".
 * Another order would no longer match the stored ids.
 */
using Brask.Client.Gamedata;

namespace Brask.Client.Model;

/// <summary>Builds the <see cref="Campaign.CId"/> of a chapter.</summary>
public static class CampaignIds
{
    public static string For(string gameMode, string difficulty, string chapterId) => $"{gameMode}_{difficulty}_{chapterId}";

    public static string For(ChapterLevelData level) => For(level.GameMode, level.Difficulty, level.ChapterID);
}
