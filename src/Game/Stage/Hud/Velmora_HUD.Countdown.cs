namespace Velmora.Stage;

// The seconds until the next wave.
public sealed partial class Velmora_HUD
{
    /// <summary>With the states "Play" and "PlayToEnd".</summary>
    [Authored] public Animator animMonsterSpawnCounter = null!;

    [Authored] public Text text_MonsterSpawnCounter = null!, text_WaveCounter = null!;

    /// <param name="last">The countdown fades out after this number.</param>
    public void PlayMonsterSpawnTimer(string strNum_, int curWave_, int maxWave_, bool last)
    {
        animMonsterSpawnCounter.SetVisible(true);
        text_MonsterSpawnCounter.Content = strNum_;
        text_WaveCounter.SetKeyFormat("UI_웨이브카운트", curWave_, maxWave_);
        animMonsterSpawnCounter.Play(last ? "PlayToEnd" : "Play");
    }

    public void StopMonsterSpawnTimer() => animMonsterSpawnCounter.SetVisible(false);
}
