#!/usr/bin/python3
"""./proof.py Se_bgm    draws a finished piece and checks its notes (range, motion, clashes)."""
import sys
from pathlib import Path

import matplotlib
matplotlib.use("Agg")
import matplotlib.pyplot as plt
import numpy as np

import mix
import score

HERE = Path(__file__).parent
PROOFS = HERE.parents[1] / "artifacts" / "sound"
NAMES = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"]


def name(pitch):
    return f"{NAMES[pitch % 12]}{pitch // 12 - 1}"


def melody(piece):
    """Range, density and motion of each instrument that plays written lines."""
    for instrument in piece.instruments.values():
        notes = sorted(instrument.notes, key=lambda n: (round(n.time, 2), n.pitch))
        if "octave" in instrument.options:
            notes = notes[::2]
        if not notes or instrument.preset.startswith("128"):
            continue
        pitches = [n.pitch for n in notes]
        leaps = [abs(b - a) for a, b in zip(pitches, pitches[1:])]
        print(f"  {instrument.name:10} {len(notes):4} notes  {name(min(pitches))}-{name(max(pitches))}  "
              f"{len(notes) / piece.seconds:.2f} a second  steps {np.mean([l <= 2 for l in leaps]) if leaps else 0:.0%}  "
              f"leaps above a sixth {sum(l > 9 for l in leaps)}")


def clashes(piece, shortest=0.2):
    """Semitones and sharp ninths that sound together longer than a passing note."""
    notes = [(n, i.name) for i in piece.instruments.values() if not i.preset.startswith("128") for n in i.notes]
    notes.sort(key=lambda e: e[0].time)
    found = {}
    for index, (a, first) in enumerate(notes):
        for b, second in notes[index + 1:]:
            if b.time >= a.time + a.length - shortest:
                break
            together = min(a.time + a.length, b.time + b.length) - b.time
            if abs(a.pitch - b.pitch) in (1, 13) and together > shortest and first != second:
                bar = int(b.time / (piece.beats * 60 / piece.tempo) + 0.02)
                section = [m for t, m in piece.marks if t <= b.time + 0.05][-1]
                start = [t for t, m in piece.marks if t <= b.time + 0.05][-1]
                within = bar - round(start / (piece.beats * 60 / piece.tempo)) + 1
                found.setdefault((section, within), set()).add(f"{first} {name(a.pitch)} / {second} {name(b.pitch)}")
    for (section, bar), pairs in found.items():
        print(f"  clash in {section}, bar {bar}: {'; '.join(sorted(pairs))}")
    return found


def picture(piece, sound, target):
    figure, axes = plt.subplots(3, 1, figsize=(22, 14), sharex=True, gridspec_kw={"height_ratios": [3, 1, 2]})
    colours = plt.get_cmap("tab20")
    parts = [i for i in piece.instruments.values() if i.notes and not i.preset.startswith("128")]
    for k, instrument in enumerate(parts):
        for note in instrument.notes:
            axes[0].plot([note.time, note.time + note.length], [note.pitch] * 2, color=colours(k), lw=3, alpha=0.8)
        axes[0].plot([], [], color=colours(k), lw=4, label=instrument.name)
    axes[0].legend(loc="upper right", ncol=8)
    for time, mark in piece.marks:
        axes[0].axvline(time, color="k", lw=0.8)
        axes[0].text(time, 98, mark)
    time = np.arange(0, len(sound) // (mix.RATE // 10) + 1) / 10
    for seconds, colour in ((0.4, "#9cc"), (3, "#036")):
        curve = mix.short_term(sound, seconds)
        axes[1].plot(time[:len(curve)], curve, color=colour)
    axes[1].set_ylim(-36, -8)
    axes[1].grid()
    axes[2].specgram(sound.mean(axis=1), NFFT=4096, Fs=mix.RATE, noverlap=2048, vmin=-140, vmax=-40, cmap="magma")
    axes[2].set_yscale("symlog", linthresh=500)
    axes[2].set_ylim(30, 18000)
    axes[2].set_xlim(0, piece.seconds)
    figure.tight_layout()
    figure.savefig(target, dpi=70)
    plt.close(figure)


if __name__ == "__main__":
    for path in sorted((HERE / "scores").glob("*.score")):
        piece = score.read(path)
        if sys.argv[1:] and piece.file not in sys.argv[1:]:
            continue
        sound = mix.decoded(mix.RECORDINGS / f"{piece.file}.ogg")
        print(f"{piece.file}: {piece.seconds:.2f} s, {len(sound) - round(piece.seconds * mix.RATE):+} samples, "
              f"{mix.loudness(sound):.1f} LUFS, peak {mix.peak(sound):.1f} dB")
        melody(piece)
        clashes(piece)
        PROOFS.mkdir(parents=True, exist_ok=True)
        picture(piece, sound, PROOFS / f"{piece.file}.png")
