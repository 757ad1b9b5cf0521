using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Velmora.Benchmarks;

/// <summary>
/// Plays trials side by side. A process holds only one game, so each worker is this program, started again:
/// it reads a trial from each line of its input and answers with a line.
/// </summary>
static class Workers
{
    public const string Command = "balance.worker";

    /// <summary>The beginning of a line that is an answer, and not what the game logs.</summary>
    const string Answer = "outcome ";

    /// <summary>
    /// The trials after which a fresh process takes over, since each game that it starts makes a process grow.
    /// </summary>
    const int TrialsOfWorker = 16;

    public static List<Played> Play(List<Trial> trials, int workers)
    {
        var outcomes = new Outcome[trials.Count];
        var open = new ConcurrentQueue<int>(Enumerable.Range(0, trials.Count));
        const TaskCreationOptions OwnThread = TaskCreationOptions.LongRunning;
        Task.WaitAll(Enumerable.Range(0, workers).Select(_ => Task.Factory.StartNew(Feed, OwnThread)));
        return [.. trials.Zip(outcomes, (trial, outcome) => new Played(trial, outcome))];

        void Feed()
        {
            while (!open.IsEmpty)
            {
                using var worker = StartWorker();
                for (int done = 0; done < TrialsOfWorker && open.TryDequeue(out int next); done++)
                    outcomes[next] = Ask(worker, trials[next]);
                worker.StandardInput.Close();
                worker.WaitForExit();
            }
        }
    }

    static Process StartWorker() =>
        Process.Start(new ProcessStartInfo(Environment.ProcessPath!, Command)
        {
            RedirectStandardInput = true, RedirectStandardOutput = true,
        })!;

    static Outcome Ask(Process worker, Trial trial)
    {
        worker.StandardInput.WriteLine(JsonSerializer.Serialize(trial));
        while (worker.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith(Answer, StringComparison.Ordinal))
                return JsonSerializer.Deserialize<Outcome>(line[Answer.Length..])!;
        throw new InvalidOperationException($"A worker died in {trial}");
    }

    /// <summary>Plays the trials that come in, as a worker.</summary>
    public static IEnumerable<Figure> Serve()
    {
        while (Console.ReadLine() is { } line)
        {
            var outcome = new TrialRun(JsonSerializer.Deserialize<Trial>(line)!).Play();
            Console.WriteLine(Answer + JsonSerializer.Serialize(outcome));
        }
        return [];
    }
}
