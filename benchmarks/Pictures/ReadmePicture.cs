/*
 * Builds one JPEG from four screens of the game, side by side on white, and yields no figures.
 * Save gets them in order from Page, which opens a lobby tab, and Fight, which lets the bot play
 * up to a stage and picks its busiest frame. Both read the drawn frame through Shown. The games
 * share static state, so they run in turn: Page closes with Runtime.End, Fight by disposing its
 * TrialGame.
 */
using SkiaSharp;
using Velmora.Play.Tests;

namespace Velmora.Benchmarks;

using static WatchedRun;

/// <summary>Makes the README's row of pictures: lobby, fight, boss and bag, as the game draws them.</summary>
static class ReadmePicture
{
    const int Width = 400, Height = 711, Gap = 8, BestQuality = 3;

    public static IEnumerable<Figure> Save(string file)
    {
        SKImage[] row =
        [
            Page(lobby => lobby.battle),
            Fight(EHeroType.eQuessa, chapter: 10, stage: 9),
            Fight(EHeroType.eOluma, chapter: 17, stage: 10),
            Page(lobby => lobby.inventory),
        ];
        // The last picture needs no gap after it: 4 * (400 + 8) - 8 = 1624 pixels wide.
        using var sheet = SKSurface.Create(new SKImageInfo(row.Length * (Width + Gap) - Gap, Height));
        sheet.Canvas.Clear(SKColors.White);
        foreach (var (i, picture) in row.Index())
            sheet.Canvas.DrawImage(picture, SKRect.Create(i * (Width + Gap), 0, Width, Height), Smooth);
        File.WriteAllBytes(file, sheet.Snapshot().Encode(SKEncodedImageFormat.Jpeg, quality: 88).ToArray());
        return [];
    }

    static SKSamplingOptions Smooth => new(SKFilterMode.Linear, SKMipmapMode.Linear);

    static SKImage Page(Func<Velmora_Lobby, Toggle> tab)
    {
        RichAccount.EnterLobby(Parts.For(new Window("Pictures")));
        var lobby = Velmora_Lobby.Instance!;
        lobby.snap.ScrollTo(tab(lobby), immediate: true);
        for (int frame = 0; frame < 34; frame++) TrialGame.Step(0.1f);
        var picture = Shown();
        Runtime.End();
        return picture;
    }

    /// <summary>The picture of the moment of a stage at which most is going on.</summary>
    static SKImage Fight(EHeroType hero, int chapter, int stage)
    {
        var window = new Window("Pictures") { SkipsDrawing = true };
        using var game = new TrialGame(Trial.Typical("pictures", hero, chapter), window);
        Velmora_Options.data.quality = BestQuality;
        var run = new WatchedRun(game, chapter);
        run.PlayUntil(() => IsFighting && TrialGame.Account.playData.stage == stage, Hurry);

        SKImage? best = null;
        int most = 0;
        // Action is counted before the frame is played, because SkipsDrawing must be set before
        // Hurry draws. Only a frame that beats the record is drawn and kept, so a tie keeps the
        // earlier picture. With counts of 0, 12, 12, 20, the second and fourth are drawn, and the
        // fourth stays.
        run.PlayUntil(() => Scene!.battleState != Velmora_BattleScene.BattleState.ePlayGame, () =>
        {
            int action = IsFighting ? Action(Scene!.myUnit!) : 0;
            window.SkipsDrawing = action <= most;
            most = Math.Max(most, action);
            Hurry();
            if (!window.SkipsDrawing) best = Shown();
        });
        return best!;
    }

    /// <summary>
    /// How much is going on: shots in the air times the foes who
    /// face the camera, which are those a little above the hero.
    /// </summary>
    static int Action(Unit hero)
    {
        if (Math.Abs(hero.Position.X) > 3) return 0;
        var foes = Entity.activeEntities.Where(
            unit => unit.IsMonster && !unit.IsDead && unit.Position.Z - hero.Position.Z is > 2 and < 8);
        int shots = Scenes.FindAll<BattleProjectile>().Count(shot => shot.IsOn);
        // With 4 shots, one boss and two lesser foes, this gives 4 * (10 + 1 + 1) = 48. Without
        // shots or without such foes it is 0, and the frame is not drawn.
        return shots * foes.Sum(foe => foe.monsterGrade == MonsterGrade.eBoss ? 10 : 1);
    }

    static SKImage Shown()
    {
        var pixels = Picture.Target.Read();
        var info = new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        return SKImage.FromPixelCopy(info, pixels.Bytes);
    }
}
