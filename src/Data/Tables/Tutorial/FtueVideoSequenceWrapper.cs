/*
 * Collects the English captions of one video, sorted by start time; an unknown sequence id gives
 * an empty list.
 */
namespace Brask.Client.Gamedata;

public sealed class FtueVideoSequenceWrapper : BaseGameData<FtueVideoSequenceData, int>
{
    public List<FtueVideoSequence> GetSequenceListForSequence(string sequenceId) =>
        [.. Items.Where(row => row.SequenceId == sequenceId).Select(row => row.EnglishSequence).OrderBy(caption => caption.Time)];
}
