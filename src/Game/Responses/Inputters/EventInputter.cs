namespace Brask.Pellam.FirstResponder;

/// <summary>Collects the events of all sources, completes their records and hands them to the responder one at a time.</summary>
public sealed partial class EventInputter(FirstResponder firstResponder)
{
    // With their type hash codes.
    private readonly OrderedDictionary<IInputtable, int> inputables = [];

    // A response may cause another event, which waits here until the current one is done.
    private readonly Queue<EventInput> pending = [];
    private readonly Stack<EventInput> idleRecords = [];
    private bool isProcessing;

    public Action<IInputtable, string>? OnEventReceived { get; set; }

    /// <summary>Called with the complete record, before the responder sees it.</summary>
    public Action<EventInput>? OnEventInputted { get; set; }

    public int EventProcessedCount { get; private set; }

    public void AddInputter(IInputtable source)
    {
        inputables.Add(source, source.GetTypeHashCode());
        source.Inputter = this;
    }

    public void Start()
    {
        foreach (var source in inputables.Keys)
            source.Bind();
    }

    public void Stop()
    {
        foreach (var source in inputables.Keys)
            source.Unbind();
    }

    /// <summary>An empty record, for the source to fill and pass to <see cref="Input"/>.</summary>
    public EventInput Receive(IInputtable source, string eventName)
    {
        var input = idleRecords.TryPop(out var idle) ? idle : new();
        input.eventName = eventName;
        OnEventReceived?.Invoke(source, eventName);
        return input;
    }

    public void Input(EventInput input, IInputtable source, int eventHashCode)
    {
        input.id = InputId.GenerateUid(inputables.GetValueOrDefault(source), eventHashCode);
        DecorateAgentParams(input);
        DecorateSourceAgentEventParams(input);
        OnEventInputted?.Invoke(input);
        pending.Enqueue(input);
        if (!isProcessing)
            ProcessPending();
    }

    private void ProcessPending()
    {
        isProcessing = true;
        try
        {
            while (pending.TryDequeue(out var input))
            {
                firstResponder.ProcessInput(input);
                EventProcessedCount++;
                input.Clear();
                idleRecords.Push(input);
            }
        }
        finally
        {
            isProcessing = false;
        }
    }
}
