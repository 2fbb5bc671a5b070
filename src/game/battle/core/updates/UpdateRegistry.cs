/*
 * Holds tokens in the first `tail` slots of an array and runs them once per InvokeUpdate. While a
 * walk is on, Add and Clear only leave a request, and InvokeUpdate carries it out afterwards, so
 * the actions may call both.
 */
namespace Hexhold.BattleCore;

/// <summary>The tokens of one rank. A walk allocates nothing: the last token takes a removed one's slot.</summary>
public sealed class UpdateRegistry
{
    private const int ARRAY_CAPACITY = 1024;
    private const int QUEUE_CAPACITY = 64;

    private readonly Queue<UpdateToken> addQueue = new(QUEUE_CAPACITY);
    private UpdateToken?[] tokens = new UpdateToken?[ARRAY_CAPACITY];
    private int tail;
    private bool isRunning;
    private bool isPendingClear;

    /// <summary>Adds a token; one added during a walk first runs in the next.</summary>
    public void Add(UpdateToken token)
    {
        if (isRunning)
            addQueue.Enqueue(token);
        else
            AddTokenSafe(token);
    }

    public void InvokeUpdate(float deltaTime)
    {
        // An action that invokes its own rank again gets nothing, instead of a nested walk.
        if (isRunning)
            return;
        ExecuteTokens(deltaTime);
        if (isPendingClear)
            Clear();
        else
            HandleAddQueue();
    }

    public void Clear()
    {
        // During a walk this only sets the flag, so the remaining tokens still run. The call after
        // the walk resets it and drops the queued tokens too.
        isPendingClear = isRunning;
        if (isRunning)
            return;
        Array.Clear(tokens);
        addQueue.Clear();
        tail = 0;
    }

    private void AddTokenSafe(UpdateToken token)
    {
        if (tail == tokens.Length)
            Array.Resize(ref tokens, tail * 2);
        tokens[tail++] = token;
    }

    private void ExecuteTokens(float deltaTime)
    {
        var now = Time.Now;
        isRunning = true;
        for (var i = 0; i < tail; )
        {
            if (tokens[i]!.TryExecute(now, deltaTime))
            {
                i++;
                continue;
            }
            // With three tokens and the first removed, the third moves to slot 0 and runs next, as
            // `i` stays put. Order is therefore not kept.
            tokens[i] = tokens[--tail];
            tokens[tail] = null;
        }
        isRunning = false;
    }

    private void HandleAddQueue()
    {
        while (addQueue.TryDequeue(out var token))
            AddTokenSafe(token);
    }
}
