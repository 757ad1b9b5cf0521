namespace Velmora.NetLink;

/// <summary>
/// Reliable delivery over streams that may break: each message arrives once and in order.
/// Both ends count received messages. Unacknowledged ones are kept and sent again on the next stream.
/// </summary>
/// <param name="from">Where the other end is, for the limits.</param>
sealed class Conversation(
    LinkLimits limits, Func<ReadOnlyMemory<byte>, Task> receive, RemoteNetwork from = default)
{
    /// <summary>
    /// The number of received messages after which an acknowledgement is sent, even with nothing else to send.
    /// </summary>
    const int Unreported = 16;

    static readonly TimeSpan beat = TimeSpan.FromSeconds(5);
    static readonly TimeSpan farewellTime = TimeSpan.FromSeconds(1);

    readonly Lock gate = new();
    readonly SemaphoreSlim news = new(0);
    readonly Pace pace = new(limits.MessagesPerSecond);

    /// <summary>
    /// The messages that are not acknowledged yet. Those from <see cref="next"/> on are not yet written to this stream.
    /// </summary>
    readonly List<ReadOnlyMemory<byte>> kept = [];
    int next;
    long keptBytes, confirmed;

    long received, reported;
    LinkFailure farewell;

    public long Received { get { lock (gate) return received; } }

    /// <summary>Whether this end has closed the session.</summary>
    public bool IsOver { get { lock (gate) return farewell != LinkFailure.None; } }

    /// <returns>False when the backlog is full or the session is closed.</returns>
    public bool Say(ReadOnlyMemory<byte> message)
    {
        lock (gate)
        {
            if (farewell != LinkFailure.None || keptBytes + message.Length > limits.Backlog) return false;
            if (!limits.Memory.TryTake(from, message.Length)) return false;
            kept.Add(message);
            keptBytes += message.Length;
            Wake();
            return true;
        }
    }

    /// <summary>Sends the queued messages, then a Farewell frame.</summary>
    public void Leave(LinkFailure reason)
    {
        lock (gate)
        {
            if (farewell != LinkFailure.None) return;
            farewell = reason;
            Wake();
        }
    }

    /// <summary>Closes the session and drops the queued messages.</summary>
    public void GiveUp()
    {
        lock (gate)
        {
            kept.Clear();
            next = 0;
            limits.Memory.GiveBack(from, keptBytes);
            keptBytes = 0;
            Leave(LinkFailure.BadMessage);
        }
    }

    /// <summary>Sends and receives on a stream until it breaks or one end closes the session.</summary>
    /// <param name="othersCount">How many messages the other end had received before.</param>
    /// <returns>Why the session ended; null = only the stream broke, and a new one can resume.</returns>
    public async Task<LinkError?> Carry(Stream stream, long othersCount)
    {
        using var stop = new CancellationTokenSource();
        lock (gate) next = 0;
        try
        {
            Confirm(othersCount);
            Task<LinkError?> listening = Listen(stream), talking = Talk(stream, stop.Token);
            var first = await Task.WhenAny(listening, talking);

            // Our Farewell frame is on its way: give the other end time to read it and close.
            if (first == talking && talking.IsCompletedSuccessfully)
                await Task.WhenAny(listening, Task.Delay(farewellTime));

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
        catch (Exception) { return null; }      // a stream that is disposed while in use throws many kinds of exception
    }

    async Task<LinkError?> Listen(Stream stream)
    {
        using var frames = new FrameReader(stream, limits.Silence, limits.Memory, from);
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

    /// <summary>
    /// Gives a message to its handler. An exception there ends the
    /// session: after a reconnect the same message would fail again.
    /// </summary>
    async Task HandOver(ReadOnlyMemory<byte> message)
    {
        try { await receive(message); }
        catch (Exception e) when (e is not LinkException)
        {
            throw new LinkException(LinkFailure.BadMessage, e.ToString());
        }
    }

    async Task<LinkError?> Talk(Stream stream, CancellationToken stop)
    {
        // The stream is buffered, so that several small messages share a packet.
        var packets = new BufferedStream(stream);
        while (true)
        {
            // This is asked before the last look at the queue: nothing joins it once the session is closed.
            bool isLast = IsOver, said = false;
            while (NextFrame() is { } frame)
            {
                await frame.Write(packets, stop);
                said = true;
            }
            if (isLast)
            {
                await Frame.Farewell(farewell).Write(packets, stop);
                await packets.FlushAsync(stop);
                return new(farewell, "This end has left");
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

    /// <summary>Drops the messages that the other end has acknowledged.</summary>
    void Confirm(long othersCount)
    {
        lock (gate)
        {
            long count = othersCount - confirmed;
            if (count < 0 || count > kept.Count)
                throw new LinkException(LinkFailure.BadMessage, "The other end counts messages that nobody sent");
            long bytes = 0;
            for (int i = 0; i < count; i++) bytes += kept[i].Length;
            keptBytes -= bytes;
            limits.Memory.GiveBack(from, bytes);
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
