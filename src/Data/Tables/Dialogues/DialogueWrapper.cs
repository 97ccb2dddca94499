/*
 * Collects the lines of a dialogue in playing order.
 */
namespace Brask.Client.Gamedata;

public sealed class DialogueWrapper : BaseGameData<DialogueData, string>
{
    /// <summary>
    /// The sort is stable, so lines with equal Sequence keep their found order.
    /// </summary>
    public List<DialogueData> GetDialogueSequence(string? id) => [.. FindMultipleByPK(id).Order()];
}
