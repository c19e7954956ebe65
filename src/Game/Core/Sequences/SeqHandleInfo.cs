namespace Yunfan.Game;

public enum E_SeqState { none = 0, waiting = 1, delay = 2, running = 3, pause = 4, end = 5 }

/// <summary>What a runner tells its owner about one sequence. The running time is negative while the sequence still waits.</summary>
public readonly record struct SeqHandleInfo(
    object pHandleObj, int pSeqID, E_SeqState pSeqState, float pRunningTime, float pDeltaTime, float pStateProgress);
