namespace Velmora.NetLink;

/// <summary>
/// The messages between two ends, whatever happens to the streams under them: each arrives once and in order.
/// Both ends count what they have received. What the other end has not confirmed is kept, and goes out again on the next stream.
/// </summary>
sealed class Conversation(LinkLimits limits, Func<ReadOnlyMemory<byte>, Task> receive)
{
    /// <summary>So many messages may stay unconfirmed while this end has nothing to say.</summary>
    const int Unreported = 16;

    static readonly TimeSpan beat = TimeSpan.FromSeconds(5);
    static readonly TimeSpan farewellTime = TimeSpan.FromSeconds(1);

    readonly Lock gate = new();
    readonly SemaphoreSlim news = new(0);
    readonly Pace pace = new(limits.MessagesPerSecond);

    /// <summary>What the other end has not confirmed; from <see cref="next"/> on it is not even written to the present stream.</summary>
    readonly List<ReadOnlyMemory<byte>> kept = [];
    int next;
    long keptBytes, confirmed;

    long received, reported;
    LinkFailure farewell;

    public long Received { get { lock (gate) return received; } }

    /// <summary>This end has said goodbye.</summary>
    public bool IsOver { get { lock (gate) return farewell != LinkFailure.None; } }

    /// <returns>False when it can't be taken now: too much waits, or this end has said goodbye.</returns>
    public bool Say(ReadOnlyMemory<byte> message)
    {
        lock (gate)
        {
            if (farewell != LinkFailure.None || keptBytes + message.Length > limits.Backlog) return false;
            kept.Add(message);
            keptBytes += message.Length;
            Wake();
            return true;
        }
    }

    /// <summary>Says what is left to say, then goodbye.</summary>
    public void Leave(LinkFailure reason)
    {
        lock (gate)
        {
            if (farewell != LinkFailure.None) return;
            farewell = reason;
            Wake();
        }
    }

    /// <summary>Forgets what is left to say, too.</summary>
    public void GiveUp()
    {
        lock (gate)
        {
            kept.Clear();
            (next, keptBytes) = (0, 0);
            Leave(LinkFailure.BadMessage);
        }
    }

    /// <summary>Talks over a stream until it breaks or one end says goodbye.</summary>
    /// <param name="othersCount">How many messages the other end had received before.</param>
    /// <returns>Why it is over for good; null = the next stream can go on from here.</returns>
    public async Task<LinkError?> Carry(Stream stream, long othersCount)
    {
        using var stop = new CancellationTokenSource();
        lock (gate) next = 0;
        try
        {
            Confirm(othersCount);
            Task<LinkError?> listening = Listen(stream), talking = Talk(stream, stop.Token);
            var first = await Task.WhenAny(listening, talking);

            // The last words are on their way: the other end closes when it has them.
            if (first == talking && talking.IsCompletedSuccessfully) await Task.WhenAny(listening, Task.Delay(farewellTime));

            stop.Cancel();
            stream.Dispose();
            return await Outcome(listening) ?? await Outcome(talking);
        }
        catch (LinkException e) { return e.Error; }
        finally { stream.Dispose(); }
    }

    static async Task<LinkError?> Outcome(Task<LinkError?> half)
    {
        try { return await half; }
        catch (LinkException e) { return e.Error; }
        catch (Exception) { return null; }      // streams that close under their users' hands fail in many ways
    }

    async Task<LinkError?> Listen(Stream stream)
    {
        using var frames = new FrameReader(stream, limits.Silence);
        while (true)
        {
            var frame = await frames.Read(limits.LongestMessage);
            if (frame.Kind == FrameKind.Farewell) return new(frame.Reason, "The other end has left");
            Confirm(frame.Received);
            if (frame.Kind != FrameKind.Message) continue;

            await pace.Pass();
            await HandOver(frame.Body);
            lock (gate)
                if (++received - reported >= Unreported) Wake();
        }
    }

    /// <summary>Whoever fails over a message would fail over it again after every recovery.</summary>
    async Task HandOver(ReadOnlyMemory<byte> message)
    {
        try { await receive(message); }
        catch (Exception e) { throw new LinkException(LinkFailure.BadMessage, e.Message); }
    }

    async Task<LinkError?> Talk(Stream stream, CancellationToken stop)
    {
        // One packet for several small messages.
        var packets = new BufferedStream(stream);
        while (true)
        {
            bool said = false;
            while (NextFrame() is { } frame)
            {
                await frame.Write(packets, stop);
                said = true;
            }
            if (IsOver)
            {
                await Frame.Farewell(farewell).Write(packets, stop);
                await packets.FlushAsync(stop);
                return new(farewell);
            }
            if (!said) await new Frame(FrameKind.Beat, Report()).Write(packets, stop);
            await packets.FlushAsync(stop);
            await news.WaitAsync(beat, stop);
        }
    }

    Frame? NextFrame()
    {
        lock (gate) return next == kept.Count ? null : new(FrameKind.Message, Report(), kept[next++]);
    }

    long Report()
    {
        lock (gate) return reported = received;
    }

    /// <summary>The other end has so many messages: they need not be kept.</summary>
    void Confirm(long othersCount)
    {
        lock (gate)
        {
            long count = othersCount - confirmed;
            if (count < 0 || count > kept.Count) throw new LinkException(LinkFailure.BadMessage, "The other end counts messages that nobody sent");
            for (int i = 0; i < count; i++) keptBytes -= kept[i].Length;
            kept.RemoveRange(0, (int)count);
            next = Math.Max(0, next - (int)count);
            confirmed = othersCount;
        }
    }

    void Wake()
    {
        if (news.CurrentCount == 0) news.Release();
    }
}
