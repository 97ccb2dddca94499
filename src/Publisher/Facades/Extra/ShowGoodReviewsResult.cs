namespace ZorvSDK.Base;

/// <summary>What became of the request for a review.</summary>
public enum ShowGoodReviewsResult
{
    Error,
    Completed,
    NotAvailableService,
    AlreadyReviewed,
    ChoseNextTime,
}
