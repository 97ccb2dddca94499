namespace Brask.Pellam.FirstResponder;

public interface IResolvable
{
    /// <returns>The candidates that pass, in their order. The list may be reused by the next call.</returns>
    List<ResponseData> Resolve(EventInput input, List<ResponseData> candidates);
}
