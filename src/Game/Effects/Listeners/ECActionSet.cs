using Engine;

/// <summary>Starts effects without code: when the scene starts, or on the first matching broadcast.</summary>
public sealed class ECActionSet : FXMessageListener
{
    public List<ECAction> ECActions = [];

    private bool _broadcastReceived;

    /// <summary>The actions of all sets that have started.</summary>
    public static List<ECAction> ECPool { get; } = [];

    [Handler]
    public void TriggerECAction(string id)
    {
        if (id.Length == 0 || _broadcastReceived)
            return;
        foreach (var action in ECActions.Where(action => action.BroadcastID == id))
        {
            _broadcastReceived = true;
            action.Activate();
        }
    }

    protected override void OnStart()
    {
        ECPool.AddRange(ECActions);
        Run(PlayOnAwake());
    }

    protected override void OnDestroy()
    {
        ECPool.RemoveAll(pooled => ECActions.Exists(own => ReferenceEquals(own, pooled)));
        base.OnDestroy();
    }

    // One frame later, when the sets that these actions depend on have started too.
    private IEnumerator<Wait> PlayOnAwake()
    {
        yield return Wait.Frame;
        foreach (var action in ECActions.Where(static action => action.PlayOnAwake))
            action.Activate();
    }
}
