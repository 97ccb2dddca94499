#!/usr/bin/env python3
"""Makes the intro film, Brask.webp and Brask.ogg, from the logo and the title picture. Needs ffmpeg with librsvg.

The lantern of the logo catches in the dark, and its light spreads over the valley. The last frame is the bare title
picture, which the transition scene shows behind the film.
"""
import base64
import math
import random
import subprocess
import tempfile
from pathlib import Path

HERE = Path(__file__).resolve().parent
CONTENT = HERE.parent
WIDTH, HEIGHT, RATE, SECONDS = 1280, 720, 24, 3.5
NIGHT = "#0D2730"
LOGO_SIZE = (800, 330)
LANTERN_IN_LOGO = (0.735, 0.3)


def ffmpeg(*args):
    subprocess.run(["ffmpeg", "-v", "error", "-y", *map(str, args)], check=True)


def ease(time, start, end):
    x = min(1, max(0, (time - start) / (end - start)))
    return x * x * (3 - 2 * x)


def light(name, center, radius, color, inner_opacity, outer_opacity):
    return f"""<radialGradient id="{name}" gradientUnits="userSpaceOnUse" cx="{center[0]}" cy="{center[1]}" r="{max(1, radius)}">
      <stop offset="0.25" stop-color="{color}" stop-opacity="{inner_opacity}"/>
      <stop offset="1" stop-color="{color}" stop-opacity="{outer_opacity}"/>
    </radialGradient><rect width="{WIDTH}" height="{HEIGHT}" fill="url(#{name})"/>"""


def sparks(time, origin):
    dice = random.Random(1)
    for _ in range(26):
        angle, reach, size = dice.uniform(0, math.tau), dice.uniform(140, 560), dice.uniform(4, 10)
        age = (time - dice.uniform(0.65, 1.1)) / 1.4
        if 0 < age < 1:
            distance = reach * (1 - (1 - age) ** 3)
            x, y = origin[0] + math.cos(angle) * distance, origin[1] + math.sin(angle) * distance * 0.7 - 40 * age
            yield f'<path transform="translate({x} {y}) scale({size * (1 - age)})" d="M0-1.5 1 0 0 1.5-1 0z" fill="#FFD98A"/>'


def frame(time):
    scale = 1.12 - 0.12 * ease(time, 0, 2.8)
    width, height = LOGO_SIZE[0] * scale, LOGO_SIZE[1] * scale
    left, top = (WIDTH - width) / 2, (HEIGHT - height) / 2 - 10
    lantern = (left + width * LANTERN_IN_LOGO[0], top + height * LANTERN_IN_LOGO[1])
    flicker = 1 + 0.22 * math.sin(time * 31) * math.sin(time * 13) * (1 - ease(time, 0.7, 1.1))
    reach = 110 * ease(time, 0.15, 0.4) * flicker + 3600 * ease(time, 0.7, 2.4) ** 1.5
    leaving = ease(time, 2.6, 3.3)
    zoom = 1.25 - 0.25 * ease(time, 0.4, 3.4)
    return f"""<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{HEIGHT}">
      <image href="title.png" width="{WIDTH}" height="{HEIGHT}" transform="translate(760 380) scale({zoom}) translate(-760 -380)"/>
      <rect width="{WIDTH}" height="{HEIGHT}" fill="{NIGHT}" opacity="{(1 - 0.4 * ease(time, 1, 2.2)) * (1 - leaving)}"/>
      <image href="logo.png" x="{left}" y="{top - 30 * leaving}" width="{width}" height="{height}" opacity="{1 - ease(time, 2.6, 3.05)}"/>
      {light("dark", lantern, reach, NIGHT, 1 - ease(time, 0.1, 0.3), 1 - ease(time, 2, 2.5))}
      {light("glow", lantern, (70 + 60 * ease(time, 0.6, 0.9)) * flicker, "#FFC23D", 0.45 * ease(time, 0.1, 0.4) * (1 - ease(time, 1.4, 2.6)), 0)}
      {"".join(sparks(time, lantern))}
    </svg>"""


def make_picture(folder):
    ffmpeg("-width", WIDTH * 2, "-i", CONTENT / "scenes/title.svg", folder / "title.png")
    ffmpeg("-width", LOGO_SIZE[0] * 2, "-i", CONTENT / "kit/logo.svg", folder / "logo.png")
    layers = {name: as_data_url(folder / name) for name in ("title.png", "logo.png")}
    for index in range(int(SECONDS * RATE)):
        svg = frame(index / RATE)
        for name, url in layers.items():
            svg = svg.replace(name, url)
        (folder / f"{index:03}.svg").write_text(svg)
    # Whole frames: the encoder for animations skips small changes, which leaves blocks in slow fades.
    ffmpeg("-framerate", RATE, "-i", folder / "%03d.svg",
           "-c:v", "libwebp", "-quality", 78, "-compression_level", 3, HERE / "Brask.webp")


def as_data_url(png):
    return "data:image/png;base64," + base64.b64encode(png.read_bytes()).decode()


def make_sound():
    mix = (f"[0]atrim=0:{SECONDS},afade=in:d=0.8,volume=0.5[music];[1]adelay=700:all=1,volume=0.6[chime];"
           f"[music][chime]amix=duration=first:normalize=0,afade=out:st=2.5:d=1")
    ffmpeg("-i", CONTENT / "sound/music/music_hub.ogg", "-i", CONTENT / "sound/effects/ui_reward.ogg",
           "-filter_complex", mix, "-c:a", "libvorbis", HERE / "Brask.ogg")


with tempfile.TemporaryDirectory() as temporary:
    make_picture(Path(temporary))
make_sound()
