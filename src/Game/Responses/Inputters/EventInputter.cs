namespace Brask.Pellam.FirstResponder;

/// <summary>Collects the events of all sources, completes their records and hands them to the responder one at a time.</summary>
public sealed partial class EventInputter(FirstResponder firstResponder)
{
    private readonly List<IInputtable> inputables = [];
    private readonly Dictionary<IInputtable, int> cachedHashCodes = [];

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
        cachedHashCodes.Add(source, source.GetTypeHashCode());
        inputables.Add(source);
        source.Inputter = this;
    }

    public void Start()
    {
        foreach (var source in inputables)
            source.Bind();
    }

    public void Stop()
    {
        foreach (var source in inputables)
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
        DecorateId(input, source, eventHashCode);
        DecorateAgentParams(input);
        DecorateSourceAgentEventParams(input);
        OnEventInputted?.Invoke(input);
        pending.Enqueue(input);
        if (!isProcessing)
            ProcessPending();
    }

    private void DecorateId(EventInput input, IInputtable source, int eventHashCode) =>
        input.id = InputId.GenerateUid(cachedHashCodes.GetValueOrDefault(source), eventHashCode);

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
