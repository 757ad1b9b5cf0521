// There is one world in a process: its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
